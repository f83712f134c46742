using Stage;
using Stage.Animation;
using Stage.Effects;
using Tricks.Look;
using Tricks.Motion;
using Tricks.Skins;
using Tricks.Table;
using tricks.match;
using tricks.vesk;
using tricks.vesk.enums;

namespace Tricks.Matches;

/// <summary>
/// The rig of each effect that the rules send. A player sees most of them in every trick, so they are small and soon over.
/// Only a trick, a lone Witch and the round's last lead hold the match up.
/// </summary>
internal static class CardEffects
{
    private const string Wave = "Root/Wave";
    private const string Echo = "Root/Echo";
    private const string Light = "Root/Light";

    public static void Register()
    {
        foreach (var suit in (TricksSuits[])[TricksSuits.Bells, TricksSuits.Keys, TricksSuits.Moons, TricksSuits.Hat])
            Add([$"Play{suit}"], () => Played(suit));

        Add([TricksFXNames.PlayDecree], Decreed);
        Add([TricksFXNames.TransformCard], Transformed);

        Add([TricksFXNames.TransformedBells], static () => LoneWitch(TricksSuits.Bells));
        Add([TricksFXNames.TransformedKeys], static () => LoneWitch(TricksSuits.Keys));
        Add([TricksFXNames.TransformedMoons], static () => LoneWitch(TricksSuits.Moons));

        Add([TricksFXNames.TakeTrick], static () => Taken(GameSounds.TrickYours, Motes.Cheer));
        Add([TricksFXNames.TakeTrick, TricksFlavorConstants.Opponent], static () => Taken(GameSounds.TrickTheirs));
    }

    private static void Add(string[] tags, Func<SceneObject> build) => Assets.Register($"{CardFlights.Folder}/{string.Join(' ', tags)}", build, tags);

    /// <summary>The lacquer answers a card as water does a stone, in the light of its suit.</summary>
    private static SceneObject Played(TricksSuits suit) => Rigs.Holding(
        Timing.LastLeadRests,
        new Clip().Ripple(Wave, from: 0, seconds: 0.42f, reach: 20),
        new CardIsLed(), Outline(Wave, Palette.LightOf(suit)), Specks(Palette.LightOf(suit), Motes.Of(suit)));

    /// <summary>A new trump concerns every card, so it sends two waves, and further.</summary>
    private static SceneObject Decreed() => Rigs.Passing(
        new Clip().Ripple(Wave, from: 0, seconds: 0.6f, reach: 44).Ripple(Echo, from: 0.14f, seconds: 0.6f, reach: 34).At(0.8f),
        new EffectOnCard { TakesLightOfSuit = true }, Outline(Wave, Colour.White), Outline(Echo, Colour.White), Specks(Colour.White, Motes.Proclamation));

    /// <summary>A gift has arrived, or a card has another face. It may lie among others, so the glitter is on top.</summary>
    private static SceneObject Transformed() => Rigs.Passing(
        new Clip().At(0.7f), new EffectOnCard(), Specks(Palette.BrassLight, Motes.Glitter, TableLayers.Flying));

    private static SceneObject LoneWitch(TricksSuits trump) => Rigs.Holding(
        Timing.LoneWitch.Seconds,
        new Clip().At(0).Sound(GameSounds.LoneWitch).Call<WitchTurnsTrump>(static witch => witch.Wipe()).At(0.7f),
        new WitchTurnsTrump { Trump = trump, WaitsForTrick = true }, Specks(Palette.LightOf(trump), Motes.Glitter, TableLayers.OnCards));

    /// <summary>The light gets the winner's colour as the trick comes to rest. It fades while the losing card slides under it.</summary>
    private static SceneObject Taken(string bell, params ParticleStyle[] cheer) => Rigs.Holding(
        Timing.TrickRests,
        new Clip().At(0).Sound(bell).At(Timing.TrickRests).Call<TrickIsTaken>(static trick => trick.EndRest())
            .On(Light).At(0).Alpha(0).At(0.08f, Easing.Out).Alpha(1).At(Timing.TrickRests).Alpha(1)
            .At(Timing.TrickRests + Timing.TrickCloses.Seconds, Easing.In).Alpha(0),
        new TrickIsTaken { WaitsForTrick = true },
        Outline(Light, Colour.White, CardRenderer.HaloOf(Colour.White, width: 1.15f), TableLayers.OnCards), Specks(Colour.White, cheer));

    /// <summary>The outline at that path runs so many pixels outwards, and fades.</summary>
    private static Clip Ripple(this Clip clip, string outline, float from, float seconds, float reach) => clip.On(outline)
        .At(0).Alpha(0).At(from).Scale(1).At(from + 0.02f).Alpha(0.9f)
        .At(from + seconds, Easing.OutCubic).Scale(1 + 2 * reach / CardLook.Size.X, 1 + 2 * reach / CardLook.Size.Y)
        .At(from + seconds, Easing.InOut).Alpha(0);

    private static SceneObject Outline(string path, Colour colour, PanelLook? look = null, int layer = TableLayers.UnderCards) => new(Path.GetFileName(path))
    {
        new PanelRenderer
        {
            Size = CardLook.Size, Look = look ?? Paints.Lined(null, 12, Paints.Line(Colour.White, 3)), Colour = colour.At(0), SortingOrder = layer,
        },
    };

    private static SceneObject Specks(Colour colour, ParticleStyle[] styles, int layer = TableLayers.UnderCards) =>
        new("Specks") { new Particles(styles) { Tint = colour, SortingOrder = layer } };
}
