using ToastMessageSystem;

namespace Fennoway.Tests.Game;

public sealed class ToastTests
{
    static string Seen => string.Join(" ", Scene.All<ToastMessageView>().SelectMany(view => view.Node.AllBelow<Label>()).Select(label => label.Text));

    [Fact]
    public void A_message_takes_the_place_of_the_last_and_goes_by_itself()
    {
        using var app = new TestApp();
        ToastMessage.Show("Saved");
        app.Step(1);
        ToastMessage.Show("Copied");
        Assert.Equal("Copied", Seen);
        app.Steps(130);
        Assert.Equal("Copied", Seen);
        app.Steps(20);
        Assert.Equal("", Seen);
        ToastMessage.Show("Again");
        Assert.Equal("Again", Seen);
    }
}
