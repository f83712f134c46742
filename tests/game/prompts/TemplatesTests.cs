using ravirorade.match.tutorial;
using Stage;
using Stage.Drawing;
using Stage.Events;
using Stage.Input;
using Stage.UI;
using Tricks.Prompts;
using zyv.core.input.context;
using zyv.core.ui.prompt.prompts;

namespace Tests;

/// <summary>Holds for every template that is filed, also for those still to come. <see cref="TemplateExamples"/> makes their prompts.</summary>
public sealed class TemplatesTests : PromptSceneTest
{
    [SetUp]
    public void OpenLobby() => Tricks.Menus.Lobby.OfScene().EnterScene();

    private static List<string> Filed()
    {
        using var host = new HeadlessHost();
        Tricks.Managers.Start();
        return [.. Assets.Registered.Select(asset => asset.Name.Split('/')).Where(path => path is [Templates.Folder, _]).Select(path => path[1]).Except(TemplateExamples.OnlyAtTable)];
    }

    [TestCaseSource(nameof(Filed))]
    public void It_is_found_opens_lets_keys_reach_its_controls_and_no_others_and_closes(string template)
    {
        Host.SkipsAnimations = true;
        Press(Key.Tab, Key.Down);
        var (behind, contextBehind) = (Selected!, ActiveContext);
        var tags = template.Split(' ');
        var prompt = TemplateExamples.For(tags[0], tags[1..]);

        var display = Show(prompt, ModalScopes.Find().Modal);
        Settle();
        var shown = Open[^1];
        Assert.That(shown.Name, Does.StartWith(template));
        Assert.That(shown.GetAllBelow<Label>().Where(label => label.Layout.IsTruncated).Select(label => label.Text), Is.Empty, "cut off");

        var isNotice = shown.Get<CreateInputContext>() is null;
        var hit = RayCasters.Topmost(((RectangleTransform)behind.transform).ScreenArea.Centre).Target!;
        Assert.That(hit.transform.IsAtOrBelow(isNotice || prompt is TutorialPrompt ? behind.transform : shown.transform), "pointer");
        if (isNotice)
            Assert.That((Selected, ActiveContext), Is.EqualTo((behind, contextBehind)));
        else
            Assert.That(KeyWalk.Faults(Host, shown), Is.Empty);

        End(prompt);
        Host.RunUntil(() => display.Completed);
        Assert.That((shown.IsLive(), Selected, ActiveContext), Is.EqualTo((false, behind, contextBehind)));
    }

    private void End(IPrompt prompt)
    {
        if (prompt is Spinner spinner)
            spinner.Stop();
        else if (prompt is IDismissablePrompt dismissable)
            dismissable.Dismiss();
        else
            Host.Press(Key.Enter);
    }
}
