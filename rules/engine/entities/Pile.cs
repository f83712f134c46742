/*
 * Gives a pile its name text and its place in the tree, directly below its owner if it has one.
 */
using Vesk.attributes;
using Vesk.messages;
using Vesk.utils.localization;

namespace Vesk.entities;

/// <summary>A named pile of a player, or of nobody.</summary>
public class Pile : Entity
{
    public Pile(Match m, string name, PlayerEntity? owningPlayer) : base(m, owningPlayer, null, name)
    {
        SetAttribute(JYAttributes.Name, new LocalizableText(name));
        // Without an owner the new pile has no parent until somebody moves it.
        if (owningPlayer is not null)
            MoveTo(owningPlayer);
    }

    public Pile(SerializedEntity se, Match m, Entity? parent) : base(se, m, parent) { }
}
