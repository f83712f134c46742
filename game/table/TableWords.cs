using Tricks.Skins;
using tricks.vesk.enums;
using Utils;
using Vesk.utils.localization;

namespace Tricks.Table;

/// <summary>The words on the table that have a number, a suit or a power in them, in the player's language.</summary>
internal static class TableWords
{
    public static string Round(int number) => L.LT("table.round", number);

    public static string GoalInPoints(int points) => L.LT("table.goal.points", points);

    public static string Tricks(int count) => L.LT(count == 1 ? "table.tricks.one" : "table.tricks", count);

    /// <param name="words">Of a player's plate.</param>
    public static string Away(string words) => L.LT("table.away", words);

    public static string Cards(int count) => L.LT(count == 1 ? "table.cards.one" : "table.cards", count);

    /// <summary>Markup, with a chip where the text says "[suit]".</summary>
    public static string Prompt(string key, TricksSuits suit) => L.LT(key).Replace("[suit]", Chips.InText(suit, EnumUtil.LocalizeValue(suit)));

    /// <summary>The same, with the rank for "[rank]".</summary>
    public static string Card(string key, TricksSuits suit, int rank) => Prompt(key, suit).Replace("[rank]", $"{rank}");

    /// <summary>For the little room under a card in play.</summary>
    /// <param name="power">As the rules name it: "Woodcutter".</param>
    public static string PowerInShort(string power) => L.LT(KeyOfPowerInShort(power));

    public static string KeyOfPowerInShort(string power) => $"cards.{power}.short";
}
