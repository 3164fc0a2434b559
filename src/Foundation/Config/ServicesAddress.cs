namespace KestromModule.ConfigurationSystem;

/// <summary>Where the services are that came with the game. The configurations name what lies there by its path alone.</summary>
public static class ServicesAddress
{
    sealed class State { public string Root = ""; }

    static State My => Run.Get<State>();

    /// <summary>Without a slash at its end; empty where there are none. It is set before the game starts.</summary>
    public static string Root { get => My.Root; set => My.Root = value; }

    /// <summary>The whole of an address from a configuration. Empty when it lies on services that are not there.</summary>
    public static string Of(string address) => !address.StartsWith('/') ? address : Root == "" ? "" : Root + address;
}
