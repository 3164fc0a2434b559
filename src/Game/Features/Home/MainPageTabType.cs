using KestromModule.TabSwiper;

namespace Fennoway.Game;

public sealed class MainPageTabType(int value, string name) : TabType(value, name)
{
    public static readonly MainPageTabType Shop = new(0, "Shop"), Home = new(1, "Home"), Leaderboard = new(2, "Leaderboard");

    public static MainPageTabType? ToMainTabType(string name) => Array.Find([Shop, Home, Leaderboard], type => type.ToString() == name);
}
