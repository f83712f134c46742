using ravirorade.data;
using ravirorade.match.commands;
using ravirorade.menus.commands;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.ui.prompt.behaviours;

namespace ravirorade.menus.prompts.behaviours;

/// <summary>The controls of the local play menu. Each starts a flow, unless one that the menu has started is still under way.</summary>
public sealed class LocalPlayModePromptBehaviour : PromptBehaviour<LocalPlayModePrompt>
{
    private Command? started;

    /// <param name="data">The control's, with its set-up.</param>
    public void Event_SinglePlayer(DataComposition data) => Play(data);

    /// <inheritdoc cref="Event_SinglePlayer"/>
    public void Event_PlayPassAndPlay(DataComposition data) => Play(data);

    public void Event_Challenges() => Start(new RunChallengesFlow());

    public void Event_Back() => Start(new RunLandingFlow());

    private void Play(DataComposition data)
    {
        var configuring = new RunConfigureOfflineMatchFlow(data.GetOne<SerializedMatchComponent>());
        Start(configuring.ThenMaybe(() => new PlayOfflineMatch(configuring.ConfiguredResult!)));
    }

    private void Start(Command flow)
    {
        if (!Prompt.Resolved && started is not { Completed: false })
            CommandUtil.Execute(started = flow);
    }
}
