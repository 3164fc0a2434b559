using Pexmora;

namespace Fennoway.Tests.Foundation;

public class AppProfileTests
{
    [Fact]
    public void The_device_keeps_its_id_when_the_settings_go()
    {
        using var files = new ConfigFolder();
        var id = AppProfile.Current.VID;
        Assert.NotEmpty(id);
        SettingsStore.DeleteAll();
        files.Restart();
        Assert.Equal(id, AppProfile.Current.VID);
    }
}
