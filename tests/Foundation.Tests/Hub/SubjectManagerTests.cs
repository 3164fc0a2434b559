using KestromModule.Utility;
using KestromModule.Wendrow;

namespace Fennoway.Tests.Foundation;

public class SubjectManagerTests
{
    interface IRing : ISubjectEvent { void Ring(List<string> into); }
    interface IKnock : ISubjectEvent;

    sealed class Door(string name) : IRing, IKnock
    {
        public void Ring(List<string> into) => into.Add(name);
    }

    [Fact]
    public void A_listener_hears_every_event_of_its_class_until_it_leaves()
    {
        var hub = new Subscribable();
        Door front = new("front"), back = new("back");
        Assert.Empty(hub.Get<IRing>());
        hub.AddEvent(front);
        hub.AddEvent(back);
        hub.AddEvent(front);

        var rung = new List<string>();
        hub.Get<IRing>().ForEach(door => door.Ring(rung));
        Assert.Equal(["front", "back"], rung);
        Assert.Equal(2, hub.Get<IKnock>().Count());

        hub.RemoveEvent(front);
        Assert.Equal([back], hub.Get<IRing>());
        Assert.Equal([back], hub.Get<IKnock>());
    }

    [Fact]
    public void A_null_listener_is_reported_once_and_removed()
    {
        using var host = new TestHost();
        var lines = new List<string>();
        Log.Written += line => lines.Add(line.Text);
        var hub = new SubjectManager();
        hub.SubscribeSubjectSpecific<IRing>(null!);
        Assert.Empty(hub.GetSubject<IRing>());
        Assert.Empty(hub.GetSubject<IRing>());
        Assert.Contains("IRing의_이벤트를", Assert.Single(lines));
    }
}
