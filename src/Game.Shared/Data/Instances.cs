/// <summary>What the `Instance` of a service may promise. One object of the scene, or of the whole run, is the service of its world.</summary>
public static class Instances
{
    extension<T>(PerWorld<T?> instance) where T : Component
    {
        /// <summary>Nothing while the scene has none.</summary>
        public T? Living => instance.Value is { } service && service.IsAlive ? service : null;

        /// <summary>For a service without which the scene can't work.</summary>
        public T Needed => instance.Living ?? throw new InvalidOperationException($"{typeof(T).Name} is not initialized");

        /// <summary>For a service that others ask for before it has been created itself.</summary>
        public T? Found => instance.Living ?? (instance.Value = World.Current.Find<T>());

        /// <summary>Makes the first one outlive all scenes. Those that later scenes bring go at once, and are told so by false.</summary>
        public bool KeepFirst(T service)
        {
            if (instance.Living != null)
            {
                service.Object.Destroy();
                return false;
            }
            instance.Value = service;
            service.Object.OutliveScenes();
            return true;
        }
    }
}
