using System.Globalization;
using System.Security.Cryptography;
using System.Text.Json;
using Fennoway;
using Fennoway.Engine.Desktop;
using Fennoway.Game;
using Fennoway.Services;
using KestromModule.ConfigurationSystem;
using KestromModule.Ombrel;
using Pexmora;

try
{
    var options = Options.Read(args);
    if (options.WantsHelp)
    {
        Console.WriteLine(Options.Help);
        return 0;
    }
    // The player's files end in check sums. The system's library for them is large, so another core loads it from the first moment on.
    Task.Run(static () => SHA256.HashData([])).Forget();
    // Whoever can't have the picture learns it now, not when it is due.
    if (options.Screenshot is { } picture) File.OpenWrite(picture).Dispose();
    var folder = options.Data ?? DataFolder.Of("fennoway");
    Directory.CreateDirectory(folder);
    using var host = new Host(new HostOptions { DataFolder = folder });
    Device.Info = Device.Info.In(CultureInfo.CurrentCulture) with
    {
        Kind = options.Device,
        AppId = "com.fennoway.game",
        // Year, day and number. A new one for every version that players get: some of what they have kept stays until it changes.
        AppVersion = "26.1231.00",
    };
    using var window = new GameWindow(host, "Fennoway", folder, options.Window ?? (options.IsEditor ? (1200, 900) : null));
    return Play(options, folder, host, window);
}
catch (Exception e) when (e is FormatException or DesktopException or IOException or UnauthorizedAccessException or JsonException)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}

// By itself, so that the game's code is not loaded before the window is open.
static int Play(Options options, string folder, Host host, GameWindow window)
{
    Rehearsal.Begin();
    if (options.Cheats is { } on) Profile.SetUserLv(on ? Profile.DEFAULT_USER_LV | Profile.ENABLE_CHEAT : Profile.DEFAULT_USER_LV);
    var servesItself = options is { Services: null, IsEditor: false };
    using var services = servesItself ? new Home(host.CanKeep ? folder : CopyOfServices(folder), Log.Exception) : null;
    ServicesAddress.Root = services?.Url ?? options.Services ?? "";
    if (options.IsEditor) host.StartEditor();
    else host.StartGame();
    StartRestAsync(folder).Forget();
    if (services != null) StartServicesAsync(services).Forget();
    var picture = options.Screenshot is { } file ? TakePictureAsync(window, file, options.After) : Task.CompletedTask;
    picture.Forget();
    window.Run();
    if (App.Failure is { } failure) Console.Error.WriteLine(failure);
    return picture.IsCompletedSuccessfully && App.Failure == null ? 0 : 1;
}

// Where nothing can be written, they go on from what they knew until the game ends.
static string CopyOfServices(string folder)
{
    try
    {
        // Not File.Copy: with the file it would copy that nobody may write it.
        foreach (var file in Directory.GetFiles(folder, "services.db*"))
            File.WriteAllBytes(Path.Combine(DataFolder.Temporary, Path.GetFileName(file)), File.ReadAllBytes(file));
        return DataFolder.Temporary;
    }
    catch (UnauthorizedAccessException e)
    {
        // Another user's: they begin anew.
        Log.Error(e.Message);
        return DataFolder.Temporary;
    }
    catch (IOException e)
    {
        // No room there either: they fail beside their own file, and the game is offline.
        Log.Error(e.Message);
        return folder;
    }
}

// What can wait until the moment that players wait for.
static async Task StartRestAsync(string folder)
{
    await Frame.Until(HasFirstPage);
    await Frame.End();
    Console.WriteLine("The first page can be played");
    CodeAhead.Begin(folder);
}

// Calls made earlier stand in line at their door, but the log-in gives up after 15 seconds: whoever is asked something first may need longer.
static async Task StartServicesAsync(Home services)
{
    await Frame.Until(HasFirstPage, seconds: 5);
    await Frame.End();
    await services.StartAsync();
}

static bool HasFirstPage() => PageManager.CurrentPage != null && !PageManager.IsChanging;

static async Task TakePictureAsync(GameWindow window, string file, double after)
{
    try
    {
        await Frame.DelayUnscaled((int)(after * 1000));
        // Else this frame may be left out.
        Renderer.DrawAll();
        await Frame.End();
        window.SavePicture(file);
    }
    catch (IOException e)
    {
        // The disk has become full.
        App.Fail(e.Message);
    }
    finally
    {
        App.Quit();
    }
}
