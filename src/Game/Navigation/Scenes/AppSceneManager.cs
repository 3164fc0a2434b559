namespace KestromModule.Ombrel;

/// <summary>Loads a scene beside the present one and changes over when the player has seen the bar fill. Nothing uses it yet.</summary>
public static class AppSceneManager
{
    const float Seconds = 2;

    public static async Task Change(string sceneName, IChangeScene changeScene)
    {
        var old = Scene.Current;
        Debugger.Verbose("CurrentScene: " + old.Name);
        var loading = Scene.LoadLater(sceneName, beside: true, held: true);
        float timer = 0;
        while (!loading.IsDone)
        {
            await Frame.Next();
            timer += Frame.Delta;
            var filled = Math.Clamp(timer / Seconds, 0, 1);
            if (loading.Progress >= SceneLoading.Built)
            {
                changeScene.OnChangeSceneUpdate(filled);
                if (filled == 1) loading.IsHeld = false;
                continue;
            }
            var progress = loading.Progress * filled;
            changeScene.OnChangeSceneUpdate(progress);
            if (progress >= loading.Progress) timer = 0;
        }
        Debugger.Verbose("CleanUp: " + old.Name);
        Scene.Current = Scene.Loaded.Last(scene => scene.Name == sceneName);
        old.Unload();
        await Frame.Next();
        changeScene.OnChangeSceneComplete();
    }
}
