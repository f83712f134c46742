/*
 * Makes a prompt with sample content from the name of its class and the tags of its template, so
 * that a test can open it. TemplatesTests splits a filed name at its spaces: the first word
 * arrives as the kind, the others as the tags. The switch tries the kinds that need arguments, and
 * what matches none of them goes to a search by reflection, which ends in an assertion that names
 * the kind and tags if it finds nothing. A tutorial needs at least one tag, and an offline game to
 * continue exactly one. The names kept for the table are compared whole, tags included.
 */
using ravirorade.data;
using ravirorade.match.tutorial;
using ravirorade.menus.prompts;
using ravirorade.settings;
using ravirorade.vesk.data;
using tricks.match;
using tricks.menus.prompts;
using Tricks.Solo;
using Vesk.utils.ids;
using Vesk.utils.localization;
using zyv.core.data;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.prompts;

namespace Tests;

/// <summary>
/// A prompt for each of the game's templates, for <see cref="TemplatesTests"/>. A spinner, a message with a flavour and a prompt
/// whose constructor takes nothing need no line here.
/// </summary>
internal static class TemplateExamples
{
    /// <summary>These read the mirror of a match, and so are tested at the real table.</summary>
    public static string[] OnlyAtTable { get; } = [nameof(EndOfRoundPrompt), nameof(EndOfGamePrompt), $"{nameof(SettingsPrompt)} {PromptFlavors.Playmat}"];

    /// <param name="kind">The name of the prompt's class.</param>
    /// <param name="tags">The further ones that the template was filed under.</param>
    public static IPrompt For(string kind, string[] tags) => (kind, tags) switch
    {
        (nameof(ConfirmOrDenyPrompt), _) => tags.Aggregate(new ConfirmOrDenyPrompt(Words()), (question, tag) => question.WithFlavor(tag)),
        (nameof(ChallengePrompt), _) => new ChallengePrompt([new() { accountID = new AccountID(), username = "Corvin" }], []),
        (nameof(LeaderboardPrompt), _) => Rankings.Prompt(players: 24),
        (nameof(FlavoredDismissablePrompt), _) => new FlavoredDismissablePrompt(Words(), tags),
        (nameof(FlavoredSpinner), _) => new FlavoredSpinner(tags),
        (nameof(SettingsPrompt), _) => new SettingsPrompt(SettingsPromptTab.General),
        (nameof(Spinner), _) => new Spinner("Signing in"),
        (nameof(GameResultsPrompt), _) => new GameResultsPrompt(new DataComposition(
            new GameOptionsData(ZOVMatchTypes.CasualType, null), new GameResultsPlayerData("Mira", true, null), new GameResultsPlayerData("Corvin", false, null))),
        (nameof(TutorialPrompt), _) => new TutorialPrompt(new DataComposition(new BasicDescription(new LocalizableText("tutorial1.t7end"))), tags[0], tags[1..]),
        (nameof(ContinueOfflineGamePrompt), [var tag]) => ContinueOfflineGamePrompt.Tagged(tag),
        (nameof(ConfigureOfflineGamePrompt), _) => new ConfigureOfflineGamePrompt(new SerializedMatchComponent(Setups.Solo())),
        (nameof(FriendsListPrompt), _) => new FriendsListPrompt(new ScrollPositionData(restore: false)),
        (nameof(TricksConfigureFriendGamePrompt), _) => new TricksConfigureFriendGamePrompt(new AccountID()),
        (nameof(CreateAccountPrompt), _) => new CreateAccountPrompt("mira@example.org"),
        (nameof(ForgotPasswordPrompt), _) => new ForgotPasswordPrompt("mira@example.org"),
        (nameof(WaitingForPlayersPrompt), _) => new WaitingForPlayersPrompt(QuietLobby.Describe(QuietLobby.GameOf("Corvin"))),
        (nameof(GamePasswordPrompt), _) => new GamePasswordPrompt(),
        (nameof(EulaPrompt), _) => new EulaPrompt(actionRequired: true),
        (nameof(DuzarozuvDetailsPrompt), _) => new DuzarozuvDetailsPrompt(Words()),
        _ => MadeFromNothing(kind) ?? throw new AssertionException($"Tell {nameof(TemplateExamples)} how a {kind} with the tags [{string.Join(", ", tags)}] is made."),
    };

    /// <summary>
    /// Builds a new composition at each call, so prompts that are given these words do not share
    /// one. The name and the description are both filled, which gives a template two texts that
    /// could be cut off.
    /// </summary>
    private static DataComposition Words() => new(new BasicName("Leave the table?"), new BasicDescription("Your game waits for you in the solo menu."));

    /// <summary>
    /// Looks through the assemblies of the three types in that order and takes the first class of
    /// that name that is a prompt, whatever its namespace. Only a public constructor without
    /// parameters will do. If the class is not found or has no such constructor, the result is
    /// null, which the caller turns into its assertion. The search does not go on to a second class
    /// of the same name when the first one lacks the constructor.
    /// </summary>
    private static IPrompt? MadeFromNothing(string kind) =>
        new[] { typeof(IPrompt), typeof(Tricks.Managers), typeof(TemplateExamples) }.SelectMany(type => type.Assembly.GetTypes())
            .FirstOrDefault(type => type.Name == kind && type.IsAssignableTo(typeof(IPrompt)))
            ?.GetConstructor([])?.Invoke([]) as IPrompt;
}
