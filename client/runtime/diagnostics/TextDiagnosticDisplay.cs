/*
 * Writes the figures into up to four labels through authored templates. The base class sets the
 * pace: it calls initialize once on creation, visibilityChanged at each toggle, and SetFps and
 * SetMemory with each look at the figures. A label that isn't live is skipped, so a scene may
 * leave out those it doesn't want.
 */
using System.Globalization;
using Stage;
using Stage.UI;
using Utils;

namespace zyv.core;

/// <summary>Shows the figures as a few lines of text. A line that the template lacks is left out.</summary>
public sealed class TextDiagnosticDisplay : DiagnosticsDisplay
{
    /// <summary>
    /// The largest number written in digits: 1023 appears as it is, 1024 already as "&gt;= 1024".
    /// </summary>
    private const int MostShown = 1023;

    // Graphics cards have no common way to tell their memory and what their shaders can do.
    private const string Unknown = "?";

    /// <summary>
    /// Arguments are bound by position, here current, min and max. A template that asks for an
    /// index beyond those passed makes string.Format throw.
    /// </summary>
    [Authored] public string FpsFormat = "FPS: {0}\n\tMin: {1}\n\tMax: {2}";
    /// <summary>
    /// SetMemory also passes the profiler's figure as {4}, which a template may use.
    /// </summary>
    [Authored] public string MemoryFormat = "Memory: {0}MiB\n\tMin: {1}MiB\n\tMax: {2}MiB\n\tFree (Device): {3}MiB";
    [Authored] public string PingFormat = "Ping: {0}";
    /// <summary>
    /// The screen's quality is passed as {4}, beyond what this default shows.
    /// </summary>
    [Authored] public string SystemInfoFormat = "Graphics System:\n\tGPU: {0}\n\tVRam: {1}\n\tRendering: {2}\n\tTier: {3}";

    [Authored] public Label? fpsText;
    [Authored] public Label? memoryText;
    [Authored] public Label? pingText;
    [Authored] public Label? systemInfoText;

    /// <summary>Come and go with the texts.</summary>
    [Authored] public List<SceneObject> additionalInfos = [];

    /// <summary>
    /// Filled anew by each SetMemory call, which saves allocating an array per update. Its five
    /// slots match that method's five figures in order.
    /// </summary>
    private readonly object[] cachedFormatParams = new object[5];

    /// <summary>Costs nothing for the numbers that matter; a larger one is only said to be large.</summary>
    public static string FastToString(int num) => num > MostShown ? ">= 1024" : StringUtil.IntToString(num);

    /// <inheritdoc cref="FastToString(int)"/>
    public static string FastToString(ulong num) => num > MostShown ? ">= 1024" : StringUtil.IntToString(num);

    public override void SetFps(int current, int min, int max)
    {
        if (fpsText.IsLive())
            fpsText.Text = string.Format(CultureInfo.InvariantCulture, FpsFormat, FastToString(current), FastToString(min), FastToString(max));
    }

    public override void SetMemory(ulong current, ulong min, ulong max, ulong free, ulong profiler)
    {
        if (!memoryText.IsLive())
            return;
        cachedFormatParams[0] = FastToString(current);
        cachedFormatParams[1] = FastToString(min);
        cachedFormatParams[2] = FastToString(max);
        cachedFormatParams[3] = FastToString(free);
        cachedFormatParams[4] = FastToString(profiler);
        // The figure arrives in whole mebibytes, so anything below 1 MiB has become 0 and gives
        // this text as well.
        memoryText.Text = current == 0
            ? "Memory: Not enabled on platform"
            : string.Format(CultureInfo.InvariantCulture, MemoryFormat, cachedFormatParams);
    }

    public override void SetPing(double latencyAverage)
    {
        if (pingText.IsLive())
            pingText.Text = string.Format(CultureInfo.InvariantCulture, PingFormat, latencyAverage);
    }

    protected override void initialize()
    {
        // Visible starts as false and its setter ignores an unchanged value, so without this call
        // labels authored as active would stay on screen until the second toggle.
        visibilityChanged();
        if (!systemInfoText.IsLive())
            return;
        var host = Host.Current;
        systemInfoText.Text = string.Format(
            CultureInfo.InvariantCulture,
            SystemInfoFormat,
            [host.Device.Graphics, Unknown, host.Device.Cores > 1 ? "Multi" : "Single", Unknown, host.Screen.Quality]);
    }

    protected override void visibilityChanged()
    {
        Show(fpsText);
        Show(memoryText);
        Show(pingText);
        Show(systemInfoText);
        foreach (var info in additionalInfos)
            info.IsActive = Visible;
    }

    private void Show(Label? text)
    {
        if (text.IsLive())
            text.gameObject.IsActive = Visible;
    }
}
