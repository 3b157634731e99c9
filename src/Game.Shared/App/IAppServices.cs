/// <summary>The border to services that an app may lean on beside adverts.</summary>
public interface IAppServices
{
    /// <summary>Answers on any thread: nothing if all that they need is there, else what is wrong.</summary>
    void CheckDependencies(Action<string?> answer);

    void Start();
}
