/*
 * Gets the expansion file into place while the player watches. The downloadObb override starts
 * checkAndDownload, which checks the local file, downloads it in up to six attempts if the check
 * calls for that, and then either remounts and reports success or waits in showError. Meanwhile
 * EveryFrame polls downloadCommand, the field through which the routine hands it the running
 * attempt; null means that there is nothing to show. The retry button ends the running routines
 * and goes through tryAgain back to downloadObb.
 */
using System.Collections;
using localization;
using Stage;
using Stage.UI;
using vorn.src.preferences;
using static localization.PreLocalizationGlxLocalizer;
using static localization.TextLocalization;

namespace zyv.core.obb;

/// <summary>
/// Shows how the download of the expansion file goes. When all attempts have failed, the player chooses between another round and
/// the way out. It brings its own texts, since the game's may be in that very file.
/// </summary>
public sealed class RaviroradeObbBehaviour : ObbBehaviour, IEveryFrame
{
    /// <summary>
    /// Counts the attempts after the first: the loop runs from 0 to 5 inclusive, so one round makes
    /// at most six.
    /// </summary>
    private const int downloadMaxRetry = 5;

    [Authored]
    public SceneObject errorDialog = null!;

    [Authored]
    public Label errorTitleText = null!;

    [Authored]
    public Label errorBodyText = null!;

    [Authored]
    public Label stateText = null!;

    [Authored]
    public Image progressBar = null!;

    [Authored]
    public SceneObject? showIfShouldDownload;

    [Authored]
    public List<LocPair> initializingTitle = [];

    [Authored]
    public List<LocPair> downloadingTitle = [];

    [Authored]
    public List<LocPair> verifyingTitle = [];

    [Authored]
    public List<LocPair> errorTitle = [];

    [Authored]
    public List<LocPair> networkError = [];

    [Authored]
    public List<LocPair> diskError = [];

    [Authored]
    public List<LocPair> generalError = [];

    private DownloadObbRepeatableCommandV2? downloadCommand;
    private ErrorInfo lastStatus;
    /// <summary>
    /// Null until EveryFrame has written a title in the current round, so that its first look
    /// differs from both true and false.
    /// </summary>
    private bool? isShownVerifying;
    private bool waitingForResponse;

    public void EveryFrame()
    {
        if (downloadCommand is null)
            return;
        var status = downloadCommand.Status();
        // lastStatus is assigned inside the message, so removing the log call would also remove
        // the update.
        if (!status.Equals(lastStatus))
            Log.Info($"download status: {lastStatus = status}");
        // ObbDownload sets DOWNLOAD_INCOMPLETE before any byte moves and replaces it at the end.
        // So the bar follows a running attempt, and stays where it was when another error ends it.
        if (status.Succeeded || status.Code == DownloadObbErrorCodes.DOWNLOAD_INCOMPLETE)
            progressBar.FillAmount = downloadCommand.DownloadProgress;
        if (isShownVerifying == downloadCommand.Verifying)
            return;
        isShownVerifying = downloadCommand.Verifying;
        stateText.Text = getLocalizedValue(downloadCommand.Verifying ? verifyingTitle : downloadingTitle);
    }

    /// <summary>For the button that tries again.</summary>
    public void Event_HandleRetryRequest()
    {
        // Must come first: it ends the showError that is still waiting, and after StartRoutine it
        // would end the new round too.
        StopAllRoutines();
        Event_Retry();
        StartRoutine(tryAgain());
    }

    /// <summary>
    /// By itself this only closes the dialog: showError returns, checkAndDownload ends, and no new
    /// round begins.
    /// </summary>
    public void Event_Retry()
    {
        waitingForResponse = false;
        errorDialog.IsActive = false;
    }

    /// <summary>For the button that gives up.</summary>
    public void Event_Exit() => Host.Current.Quit();

    /// <summary>In the language of the device, and otherwise in the one that the player has chosen in the game.</summary>
    public string getLocalizedValue(List<LocPair> locPairs)
    {
        Locale chosen = Prefs.SavedLocale;
        // A saved xx_XX is replaced by en_US as the fallback.
        return PreLocalizationGlxLocalizer.getLocalizedValue(locPairs, otherwise: chosen == Locale.xx_XX ? Locale.en_US : chosen);
    }

    protected override IEnumerator start()
    {
        stateText.Text = getLocalizedValue(initializingTitle);
        if (showIfShouldDownload is not null)
            showIfShouldDownload.IsActive = false;
        yield break;
    }

    protected override void downloadObb(string remoteUrl, string localPath)
    {
        if (ZYVApplication.isEditor)
            Scenes.Load(config.NonAndroidStartupScene);
        else
            StartRoutine(checkAndDownload(remoteUrl, localPath));
    }

    /// <summary>
    /// isShownVerifying is cleared because checkAndDownload writes the verifying title again. Were
    /// it still false from the last round, EveryFrame would see no change and the downloading title
    /// would not return.
    /// </summary>
    private IEnumerator tryAgain()
    {
        (downloadCommand, isShownVerifying) = (null, null);
        yield return Obb.AwaitPermission();
        getObbPaths(out var remoteURL, out var localPath);
        downloadObb(remoteURL, localPath);
    }

    private IEnumerator checkAndDownload(string remoteUrl, string localPath)
    {
        Host.Current.Screen.StaysAwake = true;
        stateText.Text = getLocalizedValue(verifyingTitle);
        var assertCommand = new AssertObbRepeatableCommand(remoteUrl, localPath, remoteCallback: null, validateChecksum: true);
        yield return assertCommand;
        var status = Settle(assertCommand.Status(), localPath);

        // Success skips the download, and so does a failure such as an unreachable server, which
        // leads straight to the dialog.
        if (CallsForDownload(status.Code))
        {
            if (showIfShouldDownload is not null)
                showIfShouldDownload.IsActive = true;
            for (var downloadRetryCount = 0; status.Failed && downloadRetryCount <= downloadMaxRetry; downloadRetryCount++)
            {
                downloadCommand = new DownloadObbRepeatableCommandV2(remoteUrl, localPath, validateChecksum: true);
                yield return downloadCommand;
                status = Settle(downloadCommand.Status(), localPath);
                if (status.Failed)
                    yield return Wait.RealSeconds(Obb.RetryDelay);
            }
            downloadCommand = null;
        }

        if (status.Failed)
        {
            yield return showError(status.Code);
            yield break;
        }
        yield return remount();
        // Set only after the remount, so that a round broken off earlier is not recorded as done.
        config.ObbDownloaded = true;
        obbDownloaded();
    }

    private static bool CallsForDownload(int code) => code
        is AssertObbErrorCodes.LOCAL_OBB_DOES_NOT_EXIST
        or AssertObbErrorCodes.LOCAL_OBB_PARTIAL_DOWNLOAD
        or AssertObbErrorCodes.LOCAL_OBB_TOO_LARGE
        or DownloadObbErrorCodes.LOCAL_OBB_CHECKSUM_MISMATCH;

    /// <summary>Logs what nobody expects, and deletes a file that would only be continued into a wrong one.</summary>
    private static ErrorInfo Settle(ErrorInfo status, string localPath)
    {
        // An attempt continues at the file's present length, so a file with the wrong digest has
        // to go: the next attempt then starts at byte 0.
        if (status.Code == DownloadObbErrorCodes.LOCAL_OBB_CHECKSUM_MISMATCH)
            Obb.Delete(localPath);
        else if (status.Code != DownloadObbErrorCodes.STORAGE_INSUFFICIENT && status.Exception is not null)
            Log.Exception(status.Exception);
        return status;
    }

    private IEnumerator showError(int code)
    {
        waitingForResponse = true;
        errorTitleText.Text = getLocalizedValue(errorTitle);
        // Codes not named here count as network errors, such as the DOWNLOAD_INCOMPLETE that
        // DownloadObbRepeatableCommandV2 makes of a broken transfer.
        errorBodyText.Text = getLocalizedValue(code switch
        {
            DownloadObbErrorCodes.STORAGE_INSUFFICIENT => diskError,
            DownloadObbErrorCodes.LOCAL_OBB_CHECKSUM_MISMATCH or CoreErrors.UNEXPECTED_EXCEPTION => generalError,
            _ => networkError,
        });
        errorDialog.IsActive = true;
        while (waitingForResponse)
            yield return null;
    }
}
