/*
 * Sets the chat up twice in one scene: open inside a framed panel, and folded behind a button that
 * has a sheet of its own. Echo stands on an object beside the screen and acts as the chat's
 * provider, calling Init when it is started. Its two overrides, one for the opening lines and one
 * for what the player sends, start Say routines, and Say hands each finished message to
 * ChatMessageAdded.
 */
using System.Collections;
using lobbychat.data;
using marro;
using marro.src.account;
using Stage;
using Stage.Events;
using Stage.UI;
using Tricks.Look;
using Tricks.Menus;
using Tricks.Rooms;
using Tricks.Skins;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.input.context;

namespace Tricks.Gallery;

/// <summary>The chat as a part of a panel, and folded behind a button as at the table. Somebody is there who repeats what is said.</summary>
internal static class ChatGallery
{
    public static SceneObject[] Build()
    {
        var panel = new SceneObject("Panel") { Room.PanelPlace(), new Panel(Surfaces.Panel), ChatPanel.Build().At(Place.Fill(40)) };
        return
        [
            new SceneObject("Echo", Finder.TAG) { new Echo() },
            new SceneObject("Screen")
            {
                Design.Canvas(), new CanvasRayCaster(), new CreateHeirarchicalInputContext(),
                Room.Beside(TowerClock.Build(scale: 0.7f), Room.LowRail),
                Room.Frame(panel, ChatPanel.Folding(button: Place.TopLeft(308, 40, 48, 48), sheet: Place.TopLeft(40, 108, 384, 228))),
            },
        ];
    }

    private sealed class Echo : LobbyChatProvider, IOnStarted
    {
        private const float SecondsToThink = 1.5f;

        /// <summary>
        /// Created once and kept, so that all his lines carry the same account and belong to one
        /// speaker.
        /// </summary>
        private static readonly AccountID Corvin = new();

        protected override bool IsCut => false;

        public void OnStarted() => Init();

        protected override void getInitialChatMessages()
        {
            // The three waits are equal, so the order of the talk rests on the order in which the
            // routines are started. The second line goes out under the local account and therefore
            // counts as the player's own.
            StartRoutine(Say(Corvin, "Good evening! Another game?", after: 0));
            StartRoutine(Say(AccountUtils.GetLocalAccountID(), "With pleasure. I have just wound the clock for it, so we have all the time in the world.", after: 0));
            StartRoutine(Say(Corvin, "Then <b>you</b> lead.", after: 0));
        }

        protected override void addChatMessage(object outgoing)
        {
            // The cast fails for anything but a ChatMessage.
            var words = ((ChatMessage)outgoing).Message!;
            StartRoutine(Say(AccountUtils.GetLocalAccountID(), words, after: 0));
            // "Hello" is added for the player without delay and again for Corvin 1.5 seconds
            // later. Each message has its own routine, so quick ones are answered independently.
            StartRoutine(Say(Corvin, words, SecondsToThink));
        }

        private IEnumerator Say(AccountID speaker, string words, float after)
        {
            // The time stamp is read after this wait, so an echo bears the moment it appears and
            // not the moment its words were sent.
            yield return Wait.Seconds(after);
            ChatMessageAdded(new ChatMessage
            {
                AccountID = speaker,
                ScreenName = "Corvin+1234",
                Message = words,
                Timestamp = Host.Current.Time.GetUtcNow().ToUnixTimeMilliseconds(),
            });
        }
    }
}
