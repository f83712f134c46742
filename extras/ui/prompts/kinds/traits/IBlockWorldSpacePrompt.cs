namespace zyv.core.ui.prompt.prompts;

/// <summary>Marks a prompt that lies over the world as well as over other prompts.</summary>
public interface IBlockWorldSpacePrompt;
