using Stage;
using Tricks.Menus;
using Tricks.Prompts;
using Tricks.Skins;
using Tricks.Table;
using tricks.match;

namespace Tricks.Matches;

/// <summary>The scene in which a match is played. It only lists its pieces; each is built in a file or folder of its own beside this one.</summary>
internal static class Playmat
{
    public const string SceneName = "Playmat";

    /// <param name="build">Gives the scene: that of <see cref="Build"/>, or what stands in its place.</param>
    public static void Register(Func<SceneObject[]> build)
    {
        CardFlights.Register();
        CardEffects.Register();
        Previews.Register();
        EffectUnits.Register();
        BrassPointer.Register();
        Scenes.Register(SceneName, build);
    }

    public static SceneObject[] Build()
    {
        var lacquer = TableLook.Build(PlayersTray.Build()).Its(out TableLook table).With(SettingsButton.AtTable(), ChartPrompt.Button(), ChallengePanel.Build(), ChatAtTable.Build())
            .With(ConnectionSigns.Build()).With(UnsavedSign.Build(), TurnElsewhere.Build());
        return
        [
            .. MatchServices.BuildHosts(),
            MatchServices.Build().WithCards().WithFlights().WithPreviews().WithEffectUnits(),
            TableCamera.Build().Its(out Camera camera),
            CameraStation.Build(camera),
            lacquer,
            TableViews.Build(table).Its(out TricksPlayersController seats),
            Playing.Build(table).WithSettingsKey(),
            Previews.Build(table),
            PlateTimers.Build(table, seats),
            Shutter.Build(seats),
            Lessons.Build(table),
            Preparations.Build(),
            BackgroundMusic.OfTable(),
            SettingsButton.OfScene(),
            Prompters.OfTable(),
        ];
    }
}
