using KestromModule.Core;
using KestromModule.Ombrel;

namespace Fennoway.Tests.Game;

public sealed class PopupStormTests
{
    static readonly string[] Names = ["A", "B", "C", "Slow"];

    readonly Random random = new(7);
    int asked, answered;

    [Fact]
    public void Whatever_opens_and_closes_when_everybody_is_answered_once_and_nothing_stays_locked()
    {
        for (var round = 0; round < 25; round++)
        {
            using var app = new TestApp();
            PlainPopup.Register(Names);
            (asked, answered) = (0, 0);
            for (var i = 0; i < 60; i++)
            {
                Act();
                if (random.Next(4) == 0) app.Key("Escape");
                app.Steps(random.Next(20));
            }
            // What still waits in line comes one after another.
            while (PopupManager.IsChanging || PopupManager.GetPopupStackCount() > 0)
            {
                PopupManager.Close();
                app.Steps(10);
            }
            Assert.Equal(asked, answered);
            Assert.Equal((false, 0, 0), (ScreenMultiLock.IsLock, EscapeButtonHandler.Instance.LockCount, EscapeButtonHandler.Instance.Count()));
            Assert.Empty(Scene.All<PlainPopup>());
            Assert.Empty(app.Failures);
        }
    }

    void Act()
    {
        var name = Names[random.Next(Names.Length)];
        switch (random.Next(9))
        {
            case 0 or 1 or 2: Ask(name, PopupManager.Show); break;
            case 3 or 4: Ask(name, PopupManager.Queue); break;
            case 5: PopupManager.Close(); break;
            case 6: PopupManager.CloseByName(name); break;
            case 7: PopupManager.CloseAll(); break;
            case 8: PopupManager.CloseImmediate(); break;
        }
    }

    /// <summary>An answer may well be the reason for the next popup, or for closing others.</summary>
    void Ask(string name, Action<string, object?, Action<object?>?> how)
    {
        if (asked == 50) return;
        asked++;
        how(name, null, _ =>
        {
            answered++;
            if (random.Next(2) == 0) Act();
        });
    }
}
