using Stage.Drawing;
using Stage.Input;
using vorn.src.match;
using vorn.src.menus;
using zyv.core;

namespace Tests;

/// <summary>The older forms round an account, filled in by keys.</summary>
public abstract class OlderAccountTest : OlderGameTest
{
    protected void OpenLogin()
    {
        Open();
        Press("settings", With.Keys);
        Press("Sign in", With.Keys);
        AwaitScreen<LoginForm>();
    }

    protected void AcceptTerms()
    {
        AwaitScreen<EulaRenderer>();
        Press("I accept the terms of use", With.Keys);
        Press("Continue", With.Keys);
    }

    /// <summary>Awaits a message with those words in it, and takes note of it.</summary>
    protected void Read<T>(string words) where T : ConfirmDialog
    {
        Assert.That(AwaitScreen<T>().message.Text, Does.Contain(words));
        Host.Press(Key.Enter);
    }

    /// <summary>Alone, and free of any spinner and shield.</summary>
    protected void ExpectHome()
    {
        AwaitScreen<GameSelectMenu>();
        Host.RunSeconds(60);
        Assert.That(Showing, Has.Count.EqualTo(1).And.All.InstanceOf<GameSelectMenu>());
        Assert.That(Finder.FindOrThrow<ClickShield>().shield.BlocksRays, Is.False);
        Assert.That(IsInputBlocked, Is.False);
        Press("Campaigns");
        AwaitScreen<SinglePlayerCampaignMenu>();
    }
}
