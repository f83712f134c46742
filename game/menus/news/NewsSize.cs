namespace Tricks.Menus;

/// <summary>The least that a piece of news takes of a page, in cells.</summary>
internal enum NewsSize
{
    Small = 1,
    Tall = 2,
    Large = 4,
}
