namespace Stage;

/// <summary>The step of animators: after the routines, so that a routine can listen for a signal of the same frame.</summary>
internal interface IAnimationStep
{
    void Animate();

    /// <summary>Its object was deactivated. Unlike <see cref="IOnDeactivated"/> this comes to a disabled component too, and not for disabling.</summary>
    void Rewind();
}
