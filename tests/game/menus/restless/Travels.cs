using ravirorade.data;
using Stage;
using tricks.match;
using vorn.src.challenges;
using zyv.core.commands;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace Tests;

/// <summary>Where a <see cref="Wanderer"/> has been. Without it, a run that never left the first menu would pass for sound.</summary>
internal sealed class Travels
{
    private const string DeviceTag = "Tablet";

    private HashSet<string> here = [];
    private GameOptionsData? match;

    /// <summary>How often each scene, prompt and kind of match was come to.</summary>
    public Dictionary<string, int> Arrivals { get; } = [];

    public int Frames { get; private set; }

    /// <summary>How many matches were begun or continued, and have been left since.</summary>
    public int Starts { get; private set; }

    public void Note(string place) => Arrivals[place] = Arrivals.GetValueOrDefault(place) + 1;

    public void NoteFrame()
    {
        Frames++;
        var now = Places().ToHashSet();
        foreach (var place in now.Except(here))
            Note(place);
        here = now;

        var options = MatchOptions.TryFind();
        if (match is not null && options != match)
            Starts++;
        match = options;
    }

    /// <summary>The rule book, the score chart and the curtains have no classes of their own.</summary>
    private static string NameOf(IPrompt prompt) => prompt is FlavoredSpinner || prompt.GetType() == typeof(FlavoredDismissablePrompt)
        ? string.Join(' ', ((IPrefabPrompt)prompt).PrefabLookupTags.Except([DeviceTag]).Order(StringComparer.Ordinal))
        : prompt.GetType().Name;

    private static IEnumerable<string> Places()
    {
        yield return $"scene {Scenes.ActiveName}";
        var prompts = CommandRegistry.GetRunningCommands().OfType<DisplayGenericPrompt>().Select(static display => display.Prompt).ToList();
        foreach (var prompt in prompts)
            yield return $"prompt {NameOf(prompt)}";
        if (Scenes.Find<GameChallengeDialogRenderer>() is { Visible: true })
            yield return "achievements";
        if (MatchOptions.TryFind() is not { MatchInitData: { } setup } options)
            yield break;

        yield return $"match {setup.gameType}, {(setup.saveData is null ? "begun" : "continued")}";
        if (options.Resigned)
            yield return $"match {setup.gameType}, resigned";
        if (prompts.Exists(static prompt => prompt is EndOfGamePrompt))
            yield return $"match {setup.gameType}, finished";
    }
}
