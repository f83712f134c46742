using ravirorade.menus.prompts;
using Stage.Drawing;
using Stage.UI;
using Tricks.Skins;
using vorn.src.preferences;
using zyv.core.ui.match.prompt.prompts;

namespace Tests;

/// <summary>Mira plays the game, and Bobby is another player, whom the test leads by the hand.</summary>
public abstract class FriendshipTest : OnlineGameTest
{
    /// <summary>To the first menu.</summary>
    /// <param name="beforeLogin">What the two were to each other before.</param>
    protected void LogIn(Action? beforeLogin = null)
    {
        Start();
        BringBoth(beforeLogin);
        Mira.Service.Connect(Prefs.SocialService + "Tricks", "tricks");
        Game.RunUntil(() => Mira.Service.MaxRosterLimit > 0);
    }

    protected void OpenList(Action? beforeLogin = null)
    {
        LogIn(beforeLogin);
        Press("Friends");
        Await<FriendsListPrompt>();
    }

    protected void Invite(string name)
    {
        Press("Add a friend");
        Await<AddFriendPrompt>();
        Host.Type(name + "\n");
    }

    /// <summary>In that player's row of a list.</summary>
    protected void PressBeside(string player, string words) => Press(OnScreen.Controls
        .FindAll(control => control.GetAbove<ListRow>()?.gameObject.GetAllBelow<Label>().Any(label => label.Text == player) == true).Called(words)!);
}
