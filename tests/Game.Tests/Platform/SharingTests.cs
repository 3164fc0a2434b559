namespace Fennoway.Tests.Game;

public class SharingTests
{
    static string[] Calls => [.. Phone.Calls.Select(call => call.Method).Where(method => method is "showShare" or "startActivity" or "grantPermission")];

    [Theory]
    [InlineData(2, "startActivity")]
    [InlineData(1, "grantPermission showShare")]
    [InlineData(0, "showShare")]
    public void A_picture_goes_along_where_files_may_be_written(int permission, string calls)
    {
        using var app = new PlayingApp();
        Phone.StandIn("com.pexmora.pexmoraext.pexmoraext").On("HasPermission", permission);
        List<bool> cancelled = [];
        NativeInterface.ShowShare("Look", "Level 20!", Picture.Art("trophy"), cancelled.Add);
        Assert.Equal(calls, string.Join(' ', Calls));
        Assert.Equal(permission == 2 ? [] : [true], cancelled);
        Assert.Equal(permission == 2, File.Exists(Path.Combine(DataFolder.Path, "shot.png")));
    }
}
