using System.Collections;
using marro.sequences;
using zyv.core.commands;

namespace marro;

/// <summary>Holds the place of an inner sequence among the animations of the outer one.</summary>
public class PlaySequenceAnimationCommand(IAnimationSequence sequence) : Command
{
    protected override IEnumerator execute() => sequence.runAnimations();
}
