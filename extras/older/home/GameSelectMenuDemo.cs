using Stage;
using vorn.src.preferences;

namespace vorn.src.menus;

/// <summary>The home screen of a demo, which knows no online play. Any other build takes it out of the scene.</summary>
public class GameSelectMenuDemo : DefaultDialogRenderer, IOnStarted
{
    public void OnStarted()
    {
        if (!Prefs.DemoBuild)
            gameObject.Destroy();
    }

    public void OpenRules() => Goto<RulesDialog>();

    public void OpenOfflineGameSelect() => Goto<SoloGameOpponentSelectMenu>();

    // The rest is for a game that begins its matches from here.

    public virtual void PlayOfflineGame() { }

    public virtual void PlayTutorials() { }
}
