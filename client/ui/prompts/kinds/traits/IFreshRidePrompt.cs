namespace zyv.core.ui.prompt.prompts;

/// <summary>Is told when it has fully opened, so that work can wait until a curtain hides it.</summary>
public interface IFreshRidePrompt
{
    bool TheySeenMe { get; set; }
}
