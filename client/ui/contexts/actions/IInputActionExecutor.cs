namespace zyv.core.input.context;

/// <summary>Has actions for the input module, which collects them anew in each frame with input: the global ones, then the context's.</summary>
public interface IInputActionExecutor
{
    /// <summary>Adds its actions to the list of each input id, the highest first. Allocates only a list that is missing.</summary>
    void ExportInputActions(Dictionary<string, List<InputAction>>? merged);
}
