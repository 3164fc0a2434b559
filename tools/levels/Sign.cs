namespace Fennoway.Levels;

/// <summary>What the signs of a drawing mean. Digits are karts of a fixed colour.</summary>
static class Sign
{
    public const char Garden = '.';
    public const char Road = '-';
    public const char Kart = 'o';
    public const char Coned = 'c';
    public const char Boxed = 'x';
    public const char Key = 'k';
    public const char Barrier = '=';
    /// <summary>Garages and the cells of trucks, in the order of the directions: up, right, down, left.</summary>
    public const string Garages = "^>v<";
    public const string Trucks = "URDL";

    public static bool IsKnown(char sign) => sign is Garden or Road or Key or Barrier || IsGarage(sign) || IsTruck(sign) || (IsKart(sign) && sign != '9');
    public static bool IsGarage(char sign) => Garages.Contains(sign);
    public static bool IsTruck(char sign) => Trucks.Contains(sign);
    public static bool IsPlainKart(char sign) => sign is Kart || char.IsDigit(sign);
    public static bool IsKart(char sign) => IsPlainKart(sign) || sign is Coned or Boxed;

    /// <summary>The same seen in a mirror.</summary>
    public static char Mirrored(char sign) => sign switch
    {
        '>' => '<',
        '<' => '>',
        'R' => 'L',
        'L' => 'R',
        _ => sign,
    };
}
