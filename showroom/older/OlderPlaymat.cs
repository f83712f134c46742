using Stage;
using Tricks.Matches;
using Tricks.Solo;
using Tricks.Table;

namespace Tricks.Older;

/// <summary>The scene in which a match is played, with the older screens in it and buttons that lead to them.</summary>
internal static class OlderPlaymat
{
    public static SceneObject[] Build()
    {
        var scene = Playmat.Build();
        var table = Array.Find(scene, static part => part.Get<TableLook>() is not null)!;
        table.Add(TableCorner.Build());
        var deckInfo = DeckInfo.On(table.Get<TableLook>()!.Deck, scene.Select(static part => part.GetBelow<Camera>()).First(static camera => camera is not null)!);
        return [.. scene, NextTable.Build(), deckInfo, .. OlderScreens.OfTable(), new AchievementsScreen().Build()];
    }
}
