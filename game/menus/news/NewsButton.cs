using ravirorade.menus;
using Stage;
using Stage.UI;
using Tricks.Skins;
using zyv.core.util;

namespace Tricks.Menus;

/// <summary>The way to the news, for a menu. It takes no room until there are any; a dot says that some are new.</summary>
internal static class NewsButton
{
    public static SceneObject Build(NamePlace name)
    {
        var news = new DuzarozuvButtonBehaviour { newPip = Marks.Dot(), button = new Button() };
        news.newPip.IsActive = false;
        var button = Buttons.RoundOnTable("news", news.button.Calls(news, static news => news.OpenDuzarozuvPrompt())).Named("News").With(news.newPip);
        button.IsActive = false;
        return new SceneObject("News") { Place.Fill(), new VersionedParentTransform(), news, ButtonName.On(button.At(Place.Fill()), "news.title", name) };
    }
}
