using System.Collections;
using zyv.core.commands;

namespace ravirorade.match.tutorial;

/// <summary>Something that a tutorial can ask of the player beside a choice. The rules never learn of it.</summary>
public interface ITutorialCallToAction
{
    /// <summary>By this a step of the script names it.</summary>
    string Identifier { get; }

    /// <summary>Ends when the player has done it.</summary>
    IEnumerator RunAction();

    /// <summary>An effect or a dialog's display that stays under the step's id afterwards, if there is one.</summary>
    Command? GetPersistentTutorialEffect();
}
