/*
 * Holds the entries and the way out that the two option dialogs share. Most entries go to another
 * dialog, while ReturnToMenus closes this one and hands over to a command that saves and quits the
 * match.
 */
using marro;
using marro.matchMaking.commands;
using Stage;
using vorn.src.match;
using zyv.core.commands;

namespace vorn.src.menus;

/// <summary>What the options of the menus and those of the table both offer.</summary>
public abstract class OptionsDialog : DialogRenderer, IOnCreated
{
    /// <summary>Hidden on every platform.</summary>
    [Authored] internal SceneObject[] desktopOnly = [];

    public void OnCreated() => Array.ForEach(desktopOnly, static part => part.IsActive = false);

    public void OpenEulaInApp() => Goto<EulaRenderer>();

    public void OpenSoundOptions() => Goto<SoundOptionsRenderer>();

    public void OpenGameOptions() => Goto<GameOptionsRenderer>();

    public void OpenVideoOptions() => Goto<VideoOptionsRenderer>();

    public void Resign() => Goto<ResignDialogRenderer>();

    public void ReturnToMenus()
    {
        // The scale belongs to the whole game, not to this dialog, so it is put back before
        // leaving.
        Clock.Scale = 1;
        // Virtual: at the table this also lets cards be selected again.
        Hide();
        CommandUtil.Execute(new SaveAndQuitMatch(toPlaymat: false));
    }

    public override void GoBack()
    {
        if (model is not null)
            base.GoBack();
    }
}
