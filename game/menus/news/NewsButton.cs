using ravirorade.menus;
using ravirorade.menus.prompts;
using Stage;
using Stage.UI;
using Tricks.Prompts;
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
        var button = Buttons.RoundOnTable("news", news.button.Calls(news, static news => news.OpenDuzarozuvPrompt())).Named("News").With(news.newPip).With(new TemplateAhead());
        button.IsActive = false;
        return new SceneObject("News") { Place.Fill(), new VersionedParentTransform(), news, ButtonName.On(button.At(Place.Fill()), "news.title", name) };
    }

    /// <summary>Starts when there are news, and so before anybody can open them: that frame has enough to do.</summary>
    private sealed class TemplateAhead : Component, IOnStarted
    {
        public void OnStarted() => Assets.Load<SceneObject>($"{Templates.Folder}/{nameof(DuzarozuvPrompt)}");
    }
}
