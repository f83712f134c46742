namespace Stage;

/// <summary>What a camera does to the picture before it draws.</summary>
public enum CameraClear
{
    /// <summary>Paints a sky behind everything. This engine has none and takes the camera's background colour.</summary>
    Sky = 1,
    Colour = 2,
    /// <summary>Keeps what cameras before it drew, and draws over it.</summary>
    Depth = 3,
    Nothing = 4,
}
