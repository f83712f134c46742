namespace vorn.src.menus;

/// <summary>The kinds of games against the computer. Its scene leads its buttons on.</summary>
public class SoloGameTypeSelectMenu : DialogRenderer;
