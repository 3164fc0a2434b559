namespace Fennoway.Engine;

/// The first step of a frame: what the window told becomes the state of the controls, then events of the pointers.
sealed class InputStep
{
    public void Run()
    {
        var controls = Engine.Run.Get<Controls.State>();
        controls.Begin();
        var events = InputQueue.Take();
        foreach (var e in events) controls.Hear(e);
        var pointers = Engine.Run.Get<PointerEvents>();
        foreach (var e in events) pointers.Hear(e);
        Engine.Run.Get<ColliderTouches>().Step();
    }
}
