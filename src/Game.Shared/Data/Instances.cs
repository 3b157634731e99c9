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
        public T? Found
        {
            get
            {
                if (instance.Living is { } known) return known;
                var world = World.Current;
                if (Missing<T>.Since.Value == world.Arrivals) return null;
                var found = instance.Value = world.Find<T>();
                if (found == null) Missing<T>.Since.Value = world.Arrivals;
                return found;
            }
        }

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

    /// <summary>Cars ask for the hero in every picture, also where there is none: nobody searches a whole city each time.</summary>
    static class Missing<T>
    {
        public static readonly PerWorld<long> Since = new(static () => -1);
    }
}
