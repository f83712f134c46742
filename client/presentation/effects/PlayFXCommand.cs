/*
 * Turns a rules message into a FlavoredVFXMoveContext and runs it through RunVFXDrisk. The view at
 * the message's location decides what the effect moves or where it is anchored, and that view's
 * locator sets off matching animators. HandleAttributes has to come before execute, which reads
 * the sequence name and source overrides it stores.
 */
using System.Collections;
using marro.sequences;
using Vesk.attributes;
using Vesk.messages.effect;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.match;
using zyv.core.match.commands;

namespace marro;

/// <summary>Plays the effect that the rules name where an entity lies, and holds the match up until its rig unblocks. Without a view there, nothing plays.</summary>
[method: MessageCommandConstructor]
public class PlayFXCommand(PlayFX message) : Command, IFXCommand
{
    /// <summary>The one effect that carries its card, instead of playing on it.</summary>
    private const string PresentEntity = "PresentEntity";

    private string sequenceName = "";
    private Dictionary<EntityID, EntityID>? sourceOverrides;

    public string FXName => message.FXName ?? "";

    public EntityID? Location => message.LocationID;

    public void HandleAttributes(string sequenceName, IHasAttributes attributes) =>
        (this.sequenceName, sourceOverrides) = (sequenceName, attributes?.GetAttribute(CoreAttributes.AnimationSourceOverrides)?.Value);

    protected override IEnumerator execute()
    {
        var views = Finder.FindOrThrow<ViewManager>();
        if (Location is null || views.TryViewFor(Location) is not { } view)
            yield break;

        // The effect's name is itself a flavor, beside any tags from the message, so a rig can be
        // chosen by either.
        var context = new FlavoredVFXMoveContext { sequenceName = sequenceName }.WithFlavor(FXName)
            .WithFlavors(message.Attributes?.GetAttribute(CoreAttributes.VFXTags).Value ?? []);
        // A unit's locator is searched for below its view, that of other views on the view itself.
        var triggers = view is UnitView ? view.GetBelow<EntityFXLocator>() : view.Get<EntityFXLocator>();
        var anchors = triggers;
        switch (view)
        {
            // Here the card itself is moved, starting from another view. If the overrides map its
            // location 12 to 40, the view of 40 is the anchor; without an entry or a view for 40,
            // it is the card's parent. The named anchor is then sought there, while the triggers
            // remain the card's own.
            case UnitView card when FXName == PresentEntity:
                context.AddView(0, card);
                context.FXAnchorView = (sourceOverrides?.GetValueOrDefault(Location) is { } source ? views.TryViewFor(source) : null) ?? card.parent;
                anchors = context.FXAnchorView?.Get<EntityFXLocator>();
                break;
            case ContainerView pile:
                context.dest = pile;
                break;
            default:
                context.FXAnchorView = view;
                break;
        }
        triggers?.TryPlayFX(FXName);
        // May be null, and then the anchor view or the destination set above decides the place.
        context.FXAnchorTransform = anchors?.GetFXTransform(FXName);

        var effect = new RunVFXDrisk(context, EffectData());
        CommandUtil.Execute(effect);
        // Waits only while the effect blocks, so its rig may play on after this command has ended.
        while (effect.Blocking)
            yield return null;
    }

    /// <summary>
    /// Null without attributes; with attributes but no game text, the data exist but carry no
    /// description.
    /// </summary>
    private EntityComponent? EffectData()
    {
        if (message.Attributes is not { } attributes)
            return null;
        var data = RunVFXDrisk.EmptyData();
        if (attributes.GetAttribute(CoreAttributes.GameText).Value is { } text)
            data.Add(new BasicDescription(text));
        return data;
    }
}
