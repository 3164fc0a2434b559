namespace Fennoway.Tests.Engine;

public sealed class PhoneTests
{
    const string Alert = "com.fennoway.Alert";

    sealed class AlertListener() : PhoneListener(Alert + "Listener")
    {
        public string? Pressed { get; private set; }
        void buttonPressed(string label) => Pressed = label;
    }

    [Fact]
    public void Stand_ins_answer_call_back_and_write_every_call_down()
    {
        using var host = new TestHost();
        Device.Info = Device.Info with { Locale = "ko-KR", Dpi = 320 };
        Assert.Equal("KR", Phone.Class("java.util.Locale").Call<PhoneObject>("getDefault").Call<string>("getCountry"));
        var metrics = Phone.New("android.util.DisplayMetrics");
        Phone.Activity.Call<PhoneObject>("getWindowManager").Call<PhoneObject>("getDefaultDisplay").Call("getMetrics", metrics);
        Assert.Equal(320f, metrics.Get<float>("ydpi"));

        Phone.StandIn(Alert).On("show", (_, arguments) =>
        {
            ((PhoneListener)arguments[1]!).Hear("buttonPressed", "Yes");
            return true;
        });
        var listener = new AlertListener();
        Assert.True(Phone.New(Alert).Call<bool>("show", "Really?", listener));
        Assert.Equal("Yes", listener.Pressed);
        Assert.StartsWith(Alert + ".show(Really?, ", Phone.Calls.Last().ToString());

        Assert.Throws<PhoneException>(() => Phone.Class("com.fennoway.Nothing"));
        Assert.Throws<PhoneException>(() => Phone.New(Alert).Call("hide"));
    }
}
