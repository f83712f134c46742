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

    /// <summary>A form, a question or a message, which the player answers first.</summary>
    public static bool IsQuestion => ShownIn(static scopes => scopes.Modal) is not (null or IYieldablePrompt);

    /// <summary>The set-up of a new game, of which the lobby need not know yet.</summary>
    public static bool IsSetup => ShownIn(static scopes => scopes.Menus) is ConfigureGamePrompt { Resolved: false };

    private static IPrompt? ShownIn(Func<ModalScopes, ModalScope?> scope) => Finder.TryFind<ModalScopes>() is { } scopes
        ? GenericPrompterFinder.FindPrompterForScope(scope(scopes), fallbackToNoScope: false)?.CurrentPrompt
        : null;
}
