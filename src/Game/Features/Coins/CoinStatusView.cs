using System.Globalization;
using Popups;
using Record;

namespace Fennoway.Game;

/// <summary>The player's coins in a bar at the top. Tapped, it leads to the shop.</summary>
public sealed class CoinStatusView : Component
{
    const string CoinCrashPath = "coinGain";

    WalletBar bar = null!;
    Particles particle = null!;
    bool isCrashing;

    /// <summary>Where flying coins land.</summary>
    public Node CoinRoot => bar.Thing.Node;

    public static CoinStatusView Build()
    {
        var bar = Kit.Coins();
        var view = bar.Node.Add<CoinStatusView>();
        (view.bar, view.particle) = (bar, bar.Sparkles());
        bar.Clicked += view.OnClick;
        return view;
    }

    static int Owned => Wallet.GetItemCount(Item.Coin);

    protected override void WhenEnabled() => Write(Owned);

    public void SetCoin(int value)
    {
        ColoredDebug.Log($"CoinStatusView.SetCoin : {value}", DebugColor.Cyan);
        Tween.Kill(bar);
        Write(value);
    }

    public void RefreshImmediate() => SetCoin(Owned);

    /// <summary>After a purchase: the map and each popup before it may show a bar of their own.</summary>
    public static void RefreshAll()
    {
        foreach (var coins in Scene.All<CoinStatusView>()) coins.RefreshImmediate();
    }

    public void Refresh() => OnCoin(Owned);

    /// <summary>Counts from what is shown to the value.</summary>
    public void OnCoin(int value)
    {
        Tween.Kill(bar);
        if (!int.TryParse(bar.Text, CultureInfo.InvariantCulture, out var shown))
        {
            Write(value);
            return;
        }
        if (value < shown) SimpleSound.Play(SoundName.coin_use);
        Tween.Number(0, 1, 0.5f, share => Write((int)Math.Round(shown + ((double)value - shown) * share))).Named(bar);
    }

    public void GetCoin()
    {
        Refresh();
        Crash().Forget();
    }

    public void OnArrived() => this.Bump(SoundName.coin_get, particle);

    public void OnClick() => OpenShop().Forget();

    void Write(int value) => bar.Text = value.ToString(CultureInfo.InvariantCulture);

    async Task Crash()
    {
        if (isCrashing || Resources.Build(CoinCrashPath, CoinRoot) is not { } effect) return;
        isCrashing = true;
        try
        {
            await Frame.Delay(5000);
        }
        finally
        {
            effect.Destroy();
            isCrashing = false;
        }
    }

    async Task OpenShop()
    {
        ButtonFeedback.Play();
        var popup = PopupManager.CurrentPopup;
        if (popup?.GetName() == nameof(ShopPopup)) return;
        if (popup == null && IHome.Current is { } home)
        {
            await home.OpenShop();
            return;
        }
        await ShopPopup.AskAsync();
        if (IsAlive) SetCoin(Owned);
    }
}
