using Vesk.actions;
using Vesk.context.propertiesphrases;
using Vesk.entities;

namespace Vesk.context.targetpickers;

/// <summary>Takes the first children of a pile that pass its tests, and asks nobody.</summary>
/// <param name="number">How many; a negative number takes all.</param>
public class TakeFrom(int number, Entity pile, Match m) : TargetPicker<Entity>(m, true)
{
    private readonly OfferFilter propertiesPhrases = new();
    private List<Entity> choice = [];

    /// <summary>Takes only children for which the test holds when the context turns to them as target.</summary>
    public TakeFrom With(Func<Context, bool> test)
    {
        propertiesPhrases.Add(test);
        return this;
    }

    public TakeFrom With(PropertiesPhrase phrase) => With(phrase.Evaluate);

    protected override IEnumerable<Action> pickTargets()
    {
        choice = [];
        foreach (var child in pile.Children)
        {
            if (choice.Count == number)
                break;
            if (propertiesPhrases.Allows(child, CurrentContext!))
                choice.Add(child);
        }
        return [];
    }

    protected override IEnumerable<Entity> ParseResponse(object? response) => choice;
}

/// <summary>Takes the first child that passes.</summary>
public sealed class SingleFrom(Entity pile, Match m) : TakeFrom(1, pile, m);

/// <summary>Takes all children that pass.</summary>
public sealed class AllFrom(Entity pile, Match m) : TakeFrom(-1, pile, m);
