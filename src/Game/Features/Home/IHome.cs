using System.Numerics;
using KestromModule.Ombrel;

namespace Fennoway.Game;

/// The home page, as far as tabs and popups need it.
public interface IHome : IRewardGainable
{
    /// None while another page is open.
    static IHome? Current => PageManager.CurrentPage as IHome;

    CoinStatusView CoinStatus { get; }
    /// Lets coins that are in the wallet already fly to their counter.
    void PlayRewardCoinItem(int value);
    /// The same for hearts, which come from somewhere in the world.
    void PlayHearts(int count, Vector3 from);
    /// As if its play button was pressed.
    void OnClickPlay();
    Task OpenShop();
    /// As if the player came back to it: what it shows is read anew.
    void EnterAgain();
}
