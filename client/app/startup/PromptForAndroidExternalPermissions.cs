using System.Collections;
using ravirorade.menus;
using Stage;
using Vesk.utils.localization;
using vorn.src.menus;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;

namespace marro;

/// <summary>
/// A game that Android has installed on a memory card may not write there unless the player allows it. This asks, once a start,
/// until the player allows it or wants to hear no more of it.
/// </summary>
public sealed class PromptForAndroidExternalPermissions(string packageName) : Command
{
    /// <summary>Among the flags that Android keeps for an application.</summary>
    public const int FLAG_EXTERNAL_STORAGE = 0x40000;

    private const string Permission = "android.permission.WRITE_EXTERNAL_STORAGE";
    private const string externalPermissionQuery = "android.externalpermissions.query";
    private const string externalPermissionReminder = "android.externalpermissions.reminder";
    private const string externalPermissionWarning = "android.externalpermissions.warning";
    private const string yesLabel = "button.yes";
    private const string noLabel = "button.no";
    private const string skipLabel = "button.skip";

    private const float SecondsBetweenDialogs = 0.5f;

    public bool isAndroidInstallExternal() => (ZYVApplication.Android.FlagsOf(packageName) & FLAG_EXTERNAL_STORAGE) != 0;

    protected override IEnumerator execute()
    {
        if (ZYVApplication.Android.IsGranted(Permission) || !Prefs.PromptForAndroidPermissions || !isAndroidInstallExternal())
            yield break;

        var question = Finder.FindOrThrow<ConfirmOrCancelDialog>();
        yield return question.WithMessage(L.LT(externalPermissionQuery), L.LT(yesLabel), L.LT(skipLabel)).ShowUntilResolved();
        if (question.Result == true)
            ZYVApplication.Android.AskFor(Permission);

        // Without an answer, the scene with the dialog has ended.
        if (question.Result != false)
            yield break;

        yield return Stage.Wait.Seconds(SecondsBetweenDialogs);
        yield return question.WithMessage(L.LT(externalPermissionReminder), L.LT(yesLabel), L.LT(noLabel)).ShowUntilResolved();
        if (question.Result != false)
            yield break;

        Prefs.PromptForAndroidPermissions.Set(false);
        yield return Stage.Wait.Seconds(SecondsBetweenDialogs);
        var warning = L.LT(externalPermissionWarning);
        yield return Finder.FindOrThrow<PermissionConfirmationDialogFinder>().GetComponentOrThrow<OkDialog>().WithMessage(warning, warning).ShowUntilOk();
    }
}

/// <summary>Marks the dialog for the last word, among all that have one button.</summary>
public sealed class PermissionConfirmationDialogFinder : Component;
