using marro;
using Stage;
using Stage.UI;
using Tricks.Matches;
using Tricks.Table;
using tricks.match;
using tricks.vesk.enums;
using zyv.core.match;

namespace Tests.HandOver;

/// <summary>
/// Looks at every frame of a game for two on one device, and notes each face of a hand that the wrong person could see. Who holds the
/// device it knows only from the button that was pressed.
/// </summary>
internal sealed class Onlooker : Component, IAfterEveryFrame
{
    private string? holder;
    private bool isListening;
    private (string? Holder, HashSet<CardView> Faces) frameBefore = (null, []);

    public List<string> Leaks { get; } = [];

    public int FramesWithFaces { get; private set; }

    public int FramesOfSummary { get; private set; }

    /// <summary>It stays for the whole run, so it sees a table from its first frame on.</summary>
    public static Onlooker Of(HeadlessGame game) => game.Saves.gameObject.Add(new Onlooker());

    public void AfterEveryFrame()
    {
        if (Scenes.Find<TricksPlayersController>()?.deckPileView.data is not { } deck)
            return;
        if (!isListening)
            ListenTo(Scenes.Find<Shutter>()!);

        var isSummary = Scenes.Find<EndOfRoundPromptBehaviour>() is not null;
        FramesOfSummary += isSummary ? 1 : 0;
        if (isSummary || deck.Moment()?.IsDuringTurn() != true)
            holder = null;

        var faces = Scenes.FindAll<CardView>().Where(card => card.Look.Face is not null).ToHashSet();
        var onTable = faces.Where(card => !IsOnlyTurningAway(card)).Select(card => card.parent?.data);
        var large = Scenes.FindAll<LargeCard>().Select(card => card.GetAbove<UnitView>()!.data?.Parent);
        var hands = onTable.Concat(large).OfType<EntityComponent>().Where(pile => pile.EntityName == "Hand").Distinct().ToList();
        FramesWithFaces += Math.Min(hands.Count, 1);
        Leaks.AddRange(
            from hand in hands
            let owner = hand.Parent!.GetOne<PlayerData>().Name
            where $"I am {owner}" != holder
            select $"Frame {Clock.FrameNumber}, {deck.Moment()}: the hand of {owner} after \"{holder}\"");
        frameBefore = (holder, faces);
    }

    /// <summary>The same person has just seen it, as the decree or a gift of their own.</summary>
    private bool IsOnlyTurningAway(CardView card) =>
        card is { IsFlying: true, Look.IsCovered: true } && frameBefore.Holder == holder && frameBefore.Faces.Contains(card);

    private void ListenTo(Shutter shutter)
    {
        isListening = true;
        shutter.Confirmation.onClick.Add(() => holder = shutter.Confirmation.GetBelow<Label>()!.Text);
    }
}
