using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Prompts;
using Tricks.Skins;
using zyv.core.ui.prompt.prompts;

[assembly: RunAtStart(typeof(SceneCurtainTemplate), nameof(SceneCurtainTemplate.Register))]

namespace Tricks.Prompts;

/// <summary>Hides a change of scene. It is the lacquer that table and rooms stand on, so only what lies on them seems to change.</summary>
internal static class SceneCurtainTemplate
{
    public static void Register()
    {
        foreach (var occasion in (string[])[PromptFlavors.GameStart, PromptFlavors.PlaymatOutro, PromptFlavors.FadeOutIn, PromptFlavors.MobileLoading])
            Templates.For<FlavoredSpinner>(Build, occasion);
    }

    private static SceneObject Build() => Frames.Curtain(Ground.Build().With(
        Marks.Spinner(96).At(Place.Centre(96, 96)),
        new LateWords().Build("common.moment").At(Place.Centre(480, 40, y: 88))));
}
