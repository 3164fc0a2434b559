using Popups;
using Utility;

namespace Fennoway.Game;

/// The way to the wheel, at the side of the map. It is there until the day's spin is used.
public sealed class DailySpinButton : SideBarIcon, IEventView
{
    public override bool CanShow => Device.Info.Reach != Reach.None && !DailySpinManager.Instance.GetDidToday();

    public static DailySpinButton Build()
    {
        var node = Kit.Box(116, 124);
        node.Name = nameof(DailySpinButton);
        return node.Add<DailySpinButton>(button =>
            node.Holds(Kit.SideButton("SPIN", button.OnClickButton, Kit.Art("spin", 1.16f, Shade.Near).At(0, 23))));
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
