using Stage;
using vorn.src.preferences;

namespace vorn.src.menus;

/// <summary>Asks how strong the computer should be. A game that starts a match from here derives from it.</summary>
public class SoloGameOpponentSelectMenu : DialogRenderer
{
    [Authored] internal int[] difficulties = [0, 1, 2];
    [Authored] internal int numberOfAIPlayers = 1;

    public void SaveAILevel(int level) => Prefs.SoloAILevel.Set(level);

    public virtual void playGameWithAI(int numberOfAIPlayers) { }
}
