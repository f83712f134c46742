using System.Collections;
using ravirorade.settings;
using ravirorade.utils;
using Stage;
using Stage.UI;
using vorn.src.preferences;
using zyv.core.util;

namespace vorn.src.menus;

/// <summary>The size of the screen, and how finely it is painted until the game ends.</summary>
public class VideoOptionsRenderer : DialogRenderer, IOnStarted, IScreenChangeSettingListener
{
    [Authored] internal Toggle windowedToggle = null!;
    [Authored] internal DropDown resolutionDropdown = null!;
    [Authored] internal DropDown? qualityDropdown;

    private List<ScreenSettings> resolutions = [];

    /// <summary>A control that is set by code raises its event too.</summary>
    private bool isFilling;

    public void OnStarted()
    {
        windowedToggle.onChanged.Add(Event_WindowToggled);
        resolutionDropdown.onChanged.Add(Event_ResolutionChanged);
        qualityDropdown?.onChanged.Add(Event_QualityChanged);
    }

    public override IEnumerator Show()
    {
        Fill();
        yield return base.Show();
    }

    /// <summary>The screen was changed from elsewhere: by a key, or by a hand at the window's edge.</summary>
    public void Handle()
    {
        if (Visible)
            Fill();
    }

    public void Event_WindowToggled(bool isWindowed)
    {
        if (!isFilling)
            ScreenChoices.Choose(isWindowed);
    }

    public void Event_ResolutionChanged(int resolutionOption)
    {
        if (!isFilling && resolutionOption >= 0 && resolutionOption < resolutions.Count)
            ScreenChoices.Choose(resolutions[resolutionOption]);
    }

    public void Event_QualityChanged(int qualityOption)
    {
        if (!isFilling)
            QualityUtil.Apply(ZOVConstants.QualityLevels[qualityOption].Level, applyExpensiveChanges: true);
    }

    /// <summary>Their names, in the order of <see cref="ZOVConstants.QualityLevels"/>.</summary>
    protected virtual IReadOnlyList<string> GetQualityLevels() => ScreenChoices.QualityNames();

    private void Fill()
    {
        isFilling = true;
        try
        {
            resolutions = ScreenChoices.All();
            resolutionDropdown.Options = ScreenChoices.Names(resolutions);
            ScreenSettings stored = Prefs.Screen.Get();
            if (resolutions.IndexOf(stored) is >= 0 and var option)
                resolutionDropdown.Value = option;
            windowedToggle.IsOn = stored.IsWindowed;

            qualityDropdown?.Options = GetQualityLevels();
            qualityDropdown?.Value = ScreenChoices.Quality();
        }
        finally
        {
            isFilling = false;
        }
    }
}
