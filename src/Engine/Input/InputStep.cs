namespace Fennoway.Engine;

/// <summary>The first step of a frame: what the window told becomes the state of the controls, then events of the pointers.</summary>
sealed class InputStep
{
    public void Run()
    {
        var controls = Engine.Run.Get<Controls.State>();
        controls.Begin();
        var events = InputQueue.Take();
        // Letters of a text that is being typed are no commands, and its Escape only ends the typing.
        var isTyping = Focus.Control is TextInput;
        foreach (var e in events)
            if (!isTyping || !e.IsOfText) controls.Hear(e);

        var pointers = Engine.Run.Get<PointerEvents>();
        foreach (var e in events)
            if (e.IsOfPointer) pointers.Hear(e);
            else if (Focus.Control is TextInput input) input.Hear(e);
        pointers.Follow();
        Engine.Run.Get<ColliderTouches>().Step();
    }
}
