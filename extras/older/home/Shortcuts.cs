using ravirorade.menus;
using Stage;

namespace vorn.src.menus;

/// <summary>For a control that leads from whatever shows to the lobby, past the login.</summary>
public class GotoLobby : Component
{
    public virtual void OnClick() => DialogRenderer.Top?.Goto<LoginForm>().ThenContinueTo<RankedGameSelect>();
}

/// <summary>For a control that leads from whatever shows to the campaigns.</summary>
public sealed class GotoSinglePlayerCampaign : Component
{
    public void GotoCampaign() => DialogRenderer.Top?.Goto<SinglePlayerCampaignMenu>();
}
