using System.Collections;
using Vesk.attributes;

namespace marro.sequences;

/// <summary>A command that wants to know which sequence it is part of, before it runs.</summary>
public interface ISequenceAttributeHandler
{
    void HandleAttributes(string sequenceName, IHasAttributes attributes);
}

/// <summary>An effect: it plays at its place among the flights of its sequence, after all changes of state.</summary>
public interface IFXCommand : ISequenceAttributeHandler;

/// <summary>A sequence that can change the state now and show it later, so that it can be part of another.</summary>
public interface IAnimationSequence
{
    /// <summary>Off: running it only gathers the animations, for a later <see cref="runAnimations"/>.</summary>
    bool RunAnimations { get; set; }

    IEnumerator runAnimations();
}
