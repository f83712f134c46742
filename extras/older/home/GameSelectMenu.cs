using System.Collections;
using marro.src.account;
using ravirorade.menus;
using Stage;
using Stage.UI;
using Vesk;
using Vesk.utils.localization;
using vorn.src.challenges;
using vorn.src.leaderboards;
using vorn.src.menus.friendList;
using vorn.src.preferences;
using zyv.core;
using zyv.core.match;

namespace vorn.src.menus;

/// <summary>The older home screen. A game that starts matches from here derives from it, and fills the operations that do nothing.</summary>
public class GameSelectMenu : DefaultDialogRenderer, IOnStarted, IEveryFrame
{
    [Authored] internal SceneObject? username;

    /// <summary>Must be raw: the name may hold markup.</summary>
    [Authored] internal Label? usernameField;

    [Authored] internal CanvasGroup? buttonsCanvasGroup;

    private (string Name, string ID) cachedScreenName = ("", "");

    public virtual MatchModel GetMatchModel() => MatchModel.Find();

    public void OnStarted() => ShowName(cachedScreenName);

    public virtual void EveryFrame()
    {
        // After a sign-out the device still knows the name.
        (string, string) name = AccountUtils.IsLoggedIn() ? (Prefs.RememberedScreenname, Prefs.RememberedScreennameID) : ("", "");
        if (name != cachedScreenName)
            ShowName(name);
    }

    public override IEnumerator Show()
    {
        if (Prefs.DemoBuild)
        {
            gameObject.Destroy();
            yield return Finder.FindOrThrow<GameSelectMenuDemo>().Show();
            yield break;
        }
        yield return base.Show();
        ActivateButtons();
    }

    public IEnumerator ShowWithWait()
    {
        animator.gameObject.IsActive = true;
        animator.ResetTrigger("Continue");
        yield return base.Show();
    }

    public void ActivateButtons() => buttonsCanvasGroup?.Interactable = true;

    public virtual void ContinueGame() => Goto<LoginForm>().ThenContinueTo<ContinueGameMenu>();

    public void OpenRules() => Goto<RulesDialog>();

    public virtual void OpenLeaderboards() => Goto<LoginForm>().ThenContinueTo<VantleLeaderboardDialogRenderer>();

    public void OpenChallenges() => Goto<GameChallengeDialogRenderer>();

    public void OpenFriendsList() => Goto<LoginForm>().ThenContinueTo<FriendListMenu>();

    public void OpenOnlineGameSelect() => Goto<MultiplayerGameSelect>();

    public void OpenCampaignList() => Goto<SinglePlayerCampaignMenu>();

    public virtual void OpenOfflineGameSelect() => Goto<SoloGameOpponentSelectMenu>();

    // The rest is for a game that begins its matches from here.

    public virtual void PlayOfflineGame() { }

    public virtual void LoadOfflineGame(SaveMetaData metaData) { }

    /// <param name="saveData">None if the game can't be read.</param>
    /// <inheritdoc cref="LoadOfflineGame(SaveMetaData)"/>
    public virtual void LoadOfflineGame(SaveMetaData metaData, SaveData? saveData) { }

    private void ShowName((string Name, string ID) name)
    {
        cachedScreenName = name;
        var words = name.Name == "" ? "" : L.LT("login.loggedInAs", $"{name.Name}+{name.ID}");
        usernameField?.Text = words;
        username?.IsActive = words != "";
    }
}
