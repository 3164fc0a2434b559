namespace KestromModule.PexoConsent;

/// <summary>Where the questions about the player's rights lie: above everything of the game, the lock of the screen included.</summary>
static class ConsentLayer
{
    const int Order = 31000;

    public static Node Build<T>() where T : Component, new()
    {
        var root = new Node(typeof(T).Name).Fill();
        root.Add<Canvas>(canvas => canvas.Order = Order);
        root.Add<T>();
        return root;
    }
}
