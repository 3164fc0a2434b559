using System.Numerics;

namespace Fennoway.Game;

/// <summary>The home page, as far as tabs and popups need it.</summary>
public interface IHome : IRewardGainable
{
    /// <summary>None while another page is open.</summary>
    static IHome? Current => PageManager.CurrentPage as IHome;

    CoinStatusView CoinStatus { get; }
    HeartStatusView HeartStatus { get; }
    /// <summary>Lets coins that are in the wallet already fly to their counter.</summary>
    void PlayRewardCoinItem(int value);
    /// <summary>The same for hearts, which come from somewhere in the world.</summary>
    void PlayHearts(int count, Vector3 from);
    /// <summary>As if its play button was pressed.</summary>
    void OnClickPlay();
    Task OpenShop();
    /// <summary>Back to the tab with the map.</summary>
    Task OpenMap();
    /// <summary>What the open tab shows has changed.</summary>
    void RefreshTab();
    /// <summary>As if the player came back to it: what it shows is read anew.</summary>
    void EnterAgain();
}
