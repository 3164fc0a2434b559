namespace Fennoway.Engine;

/// The first step of a frame: what the window told becomes the state of the controls, then events of the pointers.
sealed class InputStep
{
    public void Run()
    {
        var controls = Engine.Run.Get<Controls.State>();
        controls.Begin();
        foreach (var e in InputQueue.Take()) controls.Hear(e);
    }
}
