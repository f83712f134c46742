using marro;
using tricks.match;
using tricks.vesk.enums;
using zyv.core.prefabs.implementations.byflavor;

namespace Tricks.Matches;

/// <summary>The rules announce a dealt card just as they do a drawn one. The moment of the round tells them apart.</summary>
internal sealed class FlightChooser : TricksFlavoredPathProvider
{
    public const string Dealing = "Dealing";
    public const string Gathering = "Gathering";

    protected override PrefabFlavorContext finalizePrefabContext(PrefabFlavorContext flavors, MoveContext context) => base.finalizePrefabContext(
        context.dest?.data?.Moment() switch
        {
            TricksTurnMoments.StartRound => flavors.WithFlavors(Dealing),
            TricksTurnMoments.EndRound => flavors.WithFlavors(Gathering),
            _ => flavors,
        },
        context);
}
