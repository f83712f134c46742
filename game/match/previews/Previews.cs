using marro;
using ravirorade.match.input;
using ravirorade.wyl;
using Stage;
using Stage.Input;
using Stage.UI;
using Tricks.Look;
using Tricks.Motion;
using Tricks.Skins;
using Tricks.Table;
using tricks.match;
using zyv.core;
using zyv.core.input.context;
using zyv.core.prefabs.implementations.byflavor;

namespace Tricks.Matches;

/// <summary>The large view of a card: its template, its place at the left of the table, and the key that opens it.</summary>
internal static class Previews
{
    private const string Folder = "Previews";
    private const string Template = $"{Folder}/{CardWyl.Flavor}";

    /// <summary>Above the table, and below the menus' prompts.</summary>
    private const int CanvasOrder = 5;

    public static void Register() => Assets.Register(Template, BuildTemplate, CardWyl.Flavor);

    /// <summary>Lets the services of a match keep one large view for all cards.</summary>
    public static SceneObject WithPreviews(this SceneObject services)
    {
        services.Get<PoolManager>()!.PoolDefinitions.Add(new() { Prefab = Assets.Require<PoolableItem>(Template), PrePoolCount = 1 });
        return services;
    }

    /// <summary>Gives a card of the template its large view.</summary>
    /// <param name="body">Has its collider.</param>
    public static SceneObject Previewed(this SceneObject body) => body.With(
        new CardPreview { wylDelay = Timing.PointerRestsBeforeLargeView, WylContainerPrefab = new SceneObject("Container") { Place.Centre(0, 0) } },
        new FlavoredUnitViewProvider(),
        new PrefabByFlavorLoader { byFlavorLookup = PrefabByFlavorLookup.OfFolder(Folder) });

    /// <summary>Also lets the table's pieces explain themselves.</summary>
    public static SceneObject Build(TableLook table)
    {
        TableExplanation.AddTo(table);
        var overlay = new OverlayUI { wylCanvas = TableLook.TopOfLargeCard(), tooltipCanvas = Place.Fill() };

        // Global, since every prompt that takes the keys suppresses those.
        var opening = new PreviewKey { Opener = new EnableWylOnButtonPress(), Settings = new SettingsHotkeyDisabler() };
        var key = new InputAction { InputId = NamedInput.Inspect };
        key.Action.Call(opening, static opening => opening.Toggle());

        return new SceneObject("Previews", Finder.TAG)
        {
            Design.Canvas(CanvasOrder), overlay, opening, opening.Opener, opening.Settings, new RestingMouse(), new RegisterGlobalInputActions { inputActions = [key] },
            new SceneObject("Large view") { overlay.wylCanvas },
            KeyCue.Build(),
            Explanations.Sheet(overlay.tooltipCanvas),
        };
    }

    private static SceneObject BuildTemplate()
    {
        var look = LargeCard.Build().Its(out LargeCard large);
        large.Plate.Add(new CoversPreviousTrick());
        return new SceneObject(CardWyl.Flavor)
        {
            Place.Centre(0, 0), new PrefabByFlavorMetadata(), new PoolableItem(), new UnitView(),
            new FullCardRenderer { cardImageBasePath = CardPictures.FaceFormat, card = large.Face, type = large.Title, description = large.Text },
            look.With(new WhatItIs()),
        };
    }

    private sealed class WhatItIs : CardObserver
    {
        public override void DirtyUpdate()
        {
            if (Card is not { } card)
                return;
            var large = Get<LargeCard>()!;
            (large.HasPower, large.IsDecree) = (card.IsSpecialCard, TricksEntities.Find().Decree.Children.Contains(parent!.data!));
        }
    }
}
