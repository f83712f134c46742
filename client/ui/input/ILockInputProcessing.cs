namespace zyv.core.input.compositeModule.inputLocks;

/// <summary>Can silence a <see cref="CompositeInputModule"/> altogether, pointers and typing too.</summary>
public interface ILockInputProcessing
{
    bool IsInputLocked { get; }
}
