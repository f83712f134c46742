using ravirorade.menus.prompts;
using zyv.core;
using zyv.core.ui.prompt.finders;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus;

/// <summary>What lies over the lobby's screens, and keeps the player from missing the lobby or from reading that it is lost.</summary>
internal static class LobbyCover
{
    /// <summary>It would hide a message.</summary>
    public static bool IsSpinner => ShownIn(static scopes => scopes.Curtain) is not null;

    /// <summary>A form, a question or a message, which the player answers first. Some are opened from the settings.</summary>
    public static bool IsQuestion => IsAnswerNeeded(static scopes => scopes.Modal) || IsAnswerNeeded(static scopes => scopes.Settings);

    /// <summary>The set-up of a new game, of which the lobby need not know yet.</summary>
    public static bool IsSetup => ShownIn(static scopes => scopes.Menus) is ConfigureGamePrompt { Resolved: false };

    private static bool IsAnswerNeeded(Func<ModalScopes, ModalScope?> scope) => ShownIn(scope) is not (null or IYieldablePrompt);

    private static IPrompt? ShownIn(Func<ModalScopes, ModalScope?> scope) => Finder.TryFind<ModalScopes>() is { } scopes
        ? GenericPrompterFinder.FindPrompterForScope(scope(scopes), fallbackToNoScope: false)?.CurrentPrompt
        : null;
}
