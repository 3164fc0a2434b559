using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Fennoway.Engine.Desktop;

/// <summary>Tells the game what happened to its window and what the player did there.</summary>
sealed unsafe class WindowEvents(Host host, SDL_Window* window)
{
    readonly List<SDL_FingerID> fingers = [];
    readonly WaylandSight sight = new(window);
    bool isTyping, wasLost;

    public void Take()
    {
        SDL_Event e;
        while (SDL_PollEvent(&e)) Tell(e);
        if (wasLost != sight.IsLost)
        {
            wasLost = !wasLost;
            host.Pause(IsOutOfSight);
        }
        FollowTyping();
    }

    public void BeforeShowing() => sight.Ask();

    void Tell(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT: host.Close(); break;
            case SDL_EventType.SDL_EVENT_WINDOW_SHOWN: sight.Forget(); break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED or SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_OCCLUDED: host.Pause(IsOutOfSight); break;
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED: host.Pause(IsOutOfSight); Renderer.DrawAll(); break;
            // Also when it has its old size again by the next frame.
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED: Renderer.DrawAll(); break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED: host.Focus(true); break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST: host.Focus(false); break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN: InputQueue.KeyDown(Keys.Name(e.key.key)); break;
            case SDL_EventType.SDL_EVENT_KEY_UP: InputQueue.KeyUp(Keys.Name(e.key.key)); break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT: InputQueue.Typed(e.text.GetText() ?? ""); break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING: InputQueue.Composing(e.edit.GetText() ?? ""); break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION: InputQueue.PointerMove(0, Pixels(e.motion.x, e.motion.y)); break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE: InputQueue.PointerMove(0, new Vector2(-1)); break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL: Wheel(e.wheel); break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP: MouseButton(e.button); break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN: InputQueue.PointerDown(Finger(e.tfinger), Place(e.tfinger)); break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION: InputQueue.PointerMove(Finger(e.tfinger), Place(e.tfinger)); break;
            case SDL_EventType.SDL_EVENT_FINGER_UP: InputQueue.PointerUp(Finger(e.tfinger), Place(e.tfinger)); Lift(e.tfinger); break;
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED: InputQueue.PointerLost(Finger(e.tfinger)); Lift(e.tfinger); break;
        }
    }

    /// <summary>Some desktops never say that a window is minimised, only that nobody sees it.</summary>
    bool IsOutOfSight => wasLost || (SDL_GetWindowFlags(window) & (SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_OCCLUDED)) != 0;

    void MouseButton(in SDL_MouseButtonEvent e)
    {
        var at = Pixels(e.x, e.y);
        switch (e.Button, (bool)e.down)
        {
            case (SDLButton.SDL_BUTTON_LEFT, true): InputQueue.PointerDown(0, at); break;
            case (SDLButton.SDL_BUTTON_LEFT, false): InputQueue.PointerUp(0, at); break;
            case (SDLButton.SDL_BUTTON_X1, true): InputQueue.Back(); break;
            case (SDLButton.SDL_BUTTON_RIGHT, true): InputQueue.KeyDown("MouseRight"); break;
            case (SDLButton.SDL_BUTTON_RIGHT, false): InputQueue.KeyUp("MouseRight"); break;
            case (SDLButton.SDL_BUTTON_MIDDLE, true): InputQueue.KeyDown("MouseMiddle"); break;
            case (SDLButton.SDL_BUTTON_MIDDLE, false): InputQueue.KeyUp("MouseMiddle"); break;
        }
    }

    void Wheel(in SDL_MouseWheelEvent e)
    {
        var sign = e.direction == SDL_MouseWheelDirection.SDL_MOUSEWHEEL_FLIPPED ? -1 : 1;
        InputQueue.Wheel(Pixels(e.mouse_x, e.mouse_y), new Vector2(e.x, e.y) * sign);
    }

    /// <summary>Fingers count from 1; one that goes leaves its number to the next that comes.
    /// The first that is heard of one may also be that it moves or goes: it was down before the window opened.</summary>
    int Finger(in SDL_TouchFingerEvent e)
    {
        var at = fingers.IndexOf(e.fingerID);
        if (at >= 0) return at + 1;
        at = fingers.IndexOf(default);
        if (at < 0)
        {
            at = fingers.Count;
            fingers.Add(default);
        }
        fingers[at] = e.fingerID;
        return at + 1;
    }

    void Lift(in SDL_TouchFingerEvent e) => fingers[Finger(e) - 1] = default;

    static Vector2 Place(in SDL_TouchFingerEvent e) => new Vector2(e.x, e.y) * Screen.Window;
    Vector2 Pixels(float x, float y) => new Vector2(x, y) * SDL_GetWindowPixelDensity(window);

    /// <summary>Text keys and the input method are on only while a text is being typed.</summary>
    void FollowTyping()
    {
        if (Typing.IsWanted)
        {
            var density = SDL_GetWindowPixelDensity(window);
            var caret = Typing.Caret / density;
            var area = new SDL_Rect { x = (int)caret.X, y = (int)caret.Y, w = 1, h = (int)(Typing.LineHeight / density) };
            SDL_SetTextInputArea(window, &area, 0);
        }
        if (isTyping == Typing.IsWanted) return;
        isTyping = Typing.IsWanted;
        if (isTyping) SDL_StartTextInput(window);
        else SDL_StopTextInput(window);
    }
}
