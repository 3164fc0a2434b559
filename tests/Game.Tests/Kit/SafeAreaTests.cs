using System.Numerics;
using KestromModule.Utility;
using Utility;

namespace Fennoway.Tests.Game;

public class SafeAreaTests
{
    static string Place(TestHost test, Action<Node> add)
    {
        Device.Info = Device.Info with { Insets = (0, 156, 0, 78) };
        var panel = new Node("Panel", test.Root);
        add(panel);
        panel.Add<ExtensibleSafeArea>();
        test.Step();
        return FormattableString.Invariant($"{panel.AnchorMin.X:0.###},{panel.AnchorMin.Y:0.###} {panel.AnchorMax.X:0.###},{panel.AnchorMax.Y:0.###}");
    }

    [Fact]
    public void A_panel_keeps_clear_of_what_covers_the_screen()
    {
        using var test = new TestHost();
        Assert.Equal("0,0.1 1,0.95", Place(test, _ => { }));
        Assert.Equal("0,0.06 1,0.97", Place(test, panel => panel.Add<CustomSafeArea>()));
        Assert.Equal("0,0 1,0.97", Place(test, panel => panel.Add<CustomSafeArea>(safe => safe.bottom = false)));
        Assert.Equal("0,0.06 1,1", Place(test, panel => panel.Add<CustomSafeArea>(safe => safe.top = false)));
        Assert.Equal("0,0.1 1,0.95", Place(test, panel => panel.Add<IosNotchOffsetSafeAreaExtension>(notch => notch.topRatioOffset = 0.01f)));
        Device.Info = Device.Info with { Kind = DeviceKind.Ios };
        Assert.Equal("0,0.12 1,0.96", Place(test, panel => panel.Add<IosNotchOffsetSafeAreaExtension>(notch =>
            (notch.topRatioOffset, notch.bottomRatioOffset) = (0.01f, 0.02f))));
    }

    [Fact]
    public void A_layout_grows_no_wider_than_its_widest()
    {
        using var test = new TestHost();
        Assert.Equal("0.125,0.1 0.875,0.95", Place(test, panel => panel.Add<PortraitSafeArea>(area =>
            (area.maxScreenWidth, area.maxScreenHeight) = (540, 1560))));
    }

    [Fact]
    public void A_button_shrinks_under_the_finger_and_comes_back_to_the_size_it_had()
    {
        using var test = new TestHost();
        var node = new Node("Button", test.Root) { Size = new Vector2(100), LocalScale = new Vector3(2) };
        node.Add<Image>();
        var button = node.Add<Button>();
        node.Add<ButtonScaleTransition>();
        for (var presses = 0; presses < 3; presses++) test.Tap(node);
        test.Steps(6);
        test.Press(node);
        test.Steps(6);
        Assert.Equal(1.88f, node.LocalScale.X, 0.001f);
        test.Release(node);
        test.Steps(6);
        Assert.Equal(2, node.LocalScale.X);

        button.IsInteractable = false;
        test.Press(node);
        test.Steps(6);
        Assert.Equal(2, node.LocalScale.X);
    }
}
