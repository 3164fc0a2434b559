using System.Numerics;
using Popups;
using Utility;

namespace Fennoway.Game;

/// <summary>The way to the wheel, at the side of the map. It is there until the day's spin is used.</summary>
public sealed class DailySpinButton : SideBarIcon, IEventView
{
    public override bool CanShow => Device.Info.Reach != Reach.None && !DailySpinManager.Instance.GetDidToday();

    public static DailySpinButton Build()
    {
        var node = Kit.Box(116, 124);
        node.Name = nameof(DailySpinButton);
        var wheel = Kit.Art("spin", 1.16f, Shade.Near).At(0, 23);
        // The hub, not the middle of the drawing.
        wheel.Node.Pivot = new Vector2(0.5f, 40 / 84f);
        wheel.Node.Add<Animator>().Has("Idle", () => Tempt(wheel.Node));
        return node.Add<DailySpinButton>(button =>
            node.Holds(Kit.SideButton("SPIN", button.OnClickButton, wheel, Kit.Art("spin-pointer", 1.16f).At(0, 23))));
    }

    /// <summary>Once in five seconds it is turned a little, and let go.</summary>
    static Sequence Tempt(Node wheel)
    {
        var turn = new Sequence(wheel)
            .Append(wheel.TurnBy(new Vector3(0, 0, 45), 0.5f, Ease.InOutQuad))
            .Append(wheel.TurnBy(new Vector3(0, 0, -45), 0.7f, Ease.OutBack))
            .Pause(3.8f);
        turn.Loop();
        return turn;
    }

    public override void AddListener()
    {
        DayCheckHelper.onDayChanged += Redraw;
        DailySpinManager.Instance.AddView(this);
    }

    public override void RemoveListener()
    {
        DayCheckHelper.onDayChanged -= Redraw;
        DailySpinManager.Instance.RemoveView(this);
    }

    public override void Redraw() => Node.Active = CanShow;

    public void OnClickButton()
    {
        ButtonFeedback.Play();
        DailySpinPopup.AskAsync().Forget();
    }
}
