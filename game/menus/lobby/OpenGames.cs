using ravirorade.menus.prompts;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;

namespace Tricks.Menus;

/// <summary>The panel with the games that wait in the lobby, and the way to a new one.</summary>
internal static class OpenGames
{
    private const float Margin = 32;

    public static SceneObject Build(OnlineMatchesPromptBehaviour lobby, Button create)
    {
        lobby.CreateGameButton = create;
        lobby.passwordGameToggle = new Toggle().Calls(lobby, static (lobby, _) => lobby.Event_ToggleShowPasswordGames());
        lobby.itemPrefab = OpenGameRow.Build(lobby);
        lobby.noGames = Nobody();
        lobby.gameListSpinner = Marks.Spinner(72).At(Place.Centre(72, 72));
        (lobby.noGames.IsActive, lobby.gameListSpinner.IsActive) = (false, false);
        return new SceneObject("Open games")
        {
            new Panel(Surfaces.Panel),
            Texts.Line("playonline.open.title", Letters.Display(28)).Localized().At(Place.AlongTop(44, y: 26, left: Margin, right: 290)),
            Toggles.Row("playonline.open.locked", lobby.passwordGameToggle).Localized().At(Place.TopRight(Margin, 26, 232, 44)),
            Lists.Scrolling(lobby.itemPrefab.gameObject).At(Place.Fill(12, 78, 8, 100)),
            new SceneObject("Instead of games") { Place.Fill(Margin, 84, Margin, 104), lobby.noGames, lobby.gameListSpinner },
            Buttons.Brass("playonline.create", create, icon: "add").Localized().At(Place.AlongBottom(60, y: 30, left: Margin, right: Margin)),
        };
    }

    private static SceneObject Nobody() => new SceneObject("Nobody")
    {
        Place.Centre(460, 250),
        new SceneObject("Figure") { Place.Top(0, 0, 150, 150), Parts.Picture("cards/medallions/KeysSwan") },
        Texts.Line("playonline.open.none", Letters.Heading, Alignment.Centre).At(Place.AlongTop(36, y: 164)),
        Texts.Paragraph("playonline.open.none.note", Letters.Body.In(Palette.QuietInk), Alignment.Centre).At(Place.AlongTop(50, y: 204)),
    }.Localized();
}
