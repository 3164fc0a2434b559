using Pexmora;

namespace Fennoway.Tests.Foundation;

public class AppProfileTests
{
    [Fact]
    public void The_device_keeps_its_id_when_the_settings_go()
    {
        using var files = new ConfigFolder();
        Assert.NotEmpty(AppProfile.Current.VID);
        SecretStore.Set("VendorId", "made on the first day");
        SettingsStore.DeleteAll();
        files.Restart();
        Assert.Equal("made on the first day", AppProfile.Current.VID);
    }
}
