/*
 * Checks the prompt line over time: how long a text stays, and whether the player's prompt or the
 * opponent's activity wins. The test wires a label to the playmat through an EntityView, opens an
 * offer with a prompt, answers it and then samples the label frame by frame.
 */
using marro;
using ravirorade.match;
using ravirorade.match.selection;
using Stage;
using Stage.UI;
using Vesk.attributes;
using Vesk.utils.localization;

namespace Tests.Responding;

public class SelectionPromptRendererTests : ResponderTest
{
    [Test]
    public void Texts_that_come_in_a_rush_are_shown_in_turn_and_the_opponents_only_while_the_player_is_not_asked()
    {
        var (playmat, view, label) = (Mirror.Playmat!, new EntityView(), new Label());
        playmat.Add(new OpponentActivityData(playmat.GetAttribute(CoreAttributes.NonSelectionPromptText)));
        playmat.GetOne<ActivePlayerData>().ActiveLocalPlayerID = Mirror.PlayerAccounts[0];
        new SceneObject("Prompt") { view, label, new SelectionPromptRenderer { promptText = label } }.EnterScene();
        view.Init(playmat, null);
        Host.RunSeconds(1);

        var request = Asking(Step("ab"));
        request.Prompt = new LocalizableTextVariables("Choose");
        Offer(request);
        // Announced while the player is being asked, so it must never show up in the samples.
        // "Thinking" comes after the answer and may be shown.
        Announce("Too early");
        Attempt("a.");
        Announce("Thinking");

        List<string> read = [];
        // Each sample is taken before its frame runs. The 20 samples split into 2 of "Choose", 5
        // with the label off and 13 of "Thinking", so the new text waits for a gap.
        for (var frame = 0; frame < 20; frame++, Host.RunFrames())
            read.Add(label.enabled ? label.Text : "-");
        Assert.That(read.CountBy(text => text).Select(text => $"{text.Key} {text.Value}"), Is.EqualTo(["Choose 2", "- 5", "Thinking 13"]));

        void Announce(string activity)
        {
            var text = new LocalizableTextVariables(activity);
            playmat.ModifyAttribute(new ReadOnlyAttribute<LocalizableTextVariables>(CoreAttributes.NonSelectionPromptText.Key, text, text, null));
            // Changing the attribute is followed by queueing the playmat and running frames, so
            // that its view can pick up the new text.
            Services.Get<UpdateManager>()!.Add(playmat);
            Host.RunFrames();
        }
    }
}
