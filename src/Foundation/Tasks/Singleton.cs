namespace Pexmora;

/// <summary>One shared T, made on first use.</summary>
public class Singleton<T> where T : class, new()
{
    sealed class State { public T? Instance; }

    public static T Instance => Run.Get<State>().Instance ??= new T();
}
