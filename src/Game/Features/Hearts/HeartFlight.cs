using System.Numerics;

namespace Fennoway.Game;

/// <summary>New hearts fly to their bar, one after another, and are counted where they land.</summary>
public static class HeartFlight
{
    const float Seconds = 0.5f, Apart = 0.08f;
    /// <summary>They leave a popup before it has closed.</summary>
    const int AbovePopups = 1000;

    /// <summary>They are the player's already. From: a place in the world.</summary>
    public static async Task FlyAsync(HeartStatusView counter, int count, Vector3 from, Node parent)
    {
        using var locked = new ScreenMultiLock();
        counter.Flying = count;
        var hearts = new Node("Hearts", parent);
        hearts.Add<Canvas>(canvas => (canvas.Order, canvas.IsDeaf) = (AbovePopups, true));
        try
        {
            var flight = new Sequence(hearts);
            for (var i = 0; i < count; i++) Add(flight, Apart * i, hearts, from, counter);
            await flight;
        }
        finally
        {
            counter.Flying = 0;
            hearts.Destroy();
        }
    }

    static void Add(Sequence flight, float start, Node hearts, Vector3 from, HeartStatusView counter)
    {
        var heart = Kit.Heart(1.28f, shadow: Shade.High).Node;
        // The first ones lie on top, as they leave first.
        heart.SetParent(hearts, keepPlace: false);
        heart.ToBack();
        (heart.Position, heart.LocalScale) = (from, new Vector3(2));
        flight
            .Insert(start, heart.MoveWorldTo(counter.HeartRoot.Position, Seconds, Ease.InBack))
            .Insert(start, heart.ScaleTo(1, Seconds, Ease.InQuad).OnComplete(() =>
            {
                heart.Active = false;
                counter.OnLanded();
            }));
    }
}
