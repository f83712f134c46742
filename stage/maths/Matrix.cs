using System.Numerics;

namespace Stage;

/// <summary>
/// A mapping between two spaces, indexed by row and column, for column vectors: <c>a * b</c> applies b first, then a.
/// The fourth column holds where the origin goes.
/// </summary>
public readonly struct Matrix : IEquatable<Matrix>
{
    // System.Numerics multiplies row vectors: its matrix is the transposed of ours, and products change their order.
    private readonly Matrix4x4 transposed;

    private Matrix(in Matrix4x4 transposed) => this.transposed = transposed;

    public static Matrix Identity { get; } = new(Matrix4x4.Identity);

    public float this[int row, int column] => transposed[column, row];

    public Vector4 Column(int index) => new(transposed[index]);

    /// <summary>Where the point 0 goes.</summary>
    public Vector3 Origin => new(transposed.Translation);

    /// <summary>The space of an object: scaled first, then turned, then moved.</summary>
    public static Matrix Pose(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        var pose = Matrix4x4.CreateFromQuaternion(rotation.Raw);
        pose.X *= scale.X;
        pose.Y *= scale.Y;
        pose.Z *= scale.Z;
        pose.Translation = position.Raw;
        return new Matrix(pose);
    }

    public static Matrix Translation(Vector3 offset) => new(Matrix4x4.CreateTranslation(offset.Raw));

    public static Matrix Rotation(Quaternion rotation) =>
        new(Matrix4x4.CreateFromQuaternion(rotation.Raw));

    public static Matrix Scaling(Vector3 factors) => new(Matrix4x4.CreateScale(factors.Raw));

    public static Matrix FromColumns(Vector4 x, Vector4 y, Vector4 z, Vector4 origin)
    {
        var matrix = default(Matrix4x4);
        matrix.X = x.Raw;
        matrix.Y = y.Raw;
        matrix.Z = z.Raw;
        matrix.W = origin.Raw;
        return new Matrix(matrix);
    }

    public static Matrix FromAxes(Vector3 right, Vector3 up, Vector3 forward) =>
        FromColumns(new(right, 0), new(up, 0), new(forward, 0), new(0, 0, 0, 1));

    /// <summary>Maps a view that widens with the distance onto -1 to 1 across, and 0 (near) to 1 (far) in depth.</summary>
    /// <param name="fieldOfView">From the lower to the upper edge, in degrees.</param>
    public static Matrix Perspective(float fieldOfView, float aspect, float near, float far) =>
        new(Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(Angle.ToRadians(fieldOfView), aspect, near, far));

    /// <summary>Maps a view that is equally large at every distance onto the same range as <see cref="Perspective"/>.</summary>
    public static Matrix Orthographic(float width, float height, float near, float far) =>
        new(Matrix4x4.CreateOrthographicLeftHanded(width, height, near, far));

    /// <summary>The way back; false when the matrix flattens space, so that there is none.</summary>
    public bool TryInvert(out Matrix inverse)
    {
        var possible = Matrix4x4.Invert(transposed, out var inverted);
        inverse = possible ? new Matrix(inverted) : default;
        return possible;
    }

    /// <summary>Maps a point of a space without perspective.</summary>
    public Vector3 TransformPoint(Vector3 point) =>
        new(System.Numerics.Vector3.Transform(point.Raw, transposed));

    /// <summary>Maps a direction with its length: turned and scaled, not moved.</summary>
    public Vector3 TransformVector(Vector3 vector) =>
        new(System.Numerics.Vector3.TransformNormal(vector.Raw, transposed));

    /// <summary>How much it stretches each axis along the direction into which the rotation turns that axis.</summary>
    internal Vector3 ScaleAlong(Quaternion rotation) => new(
        Vector3.Dot(Column(0).XYZ, rotation * Vector3.Right),
        Vector3.Dot(Column(1).XYZ, rotation * Vector3.Up),
        Vector3.Dot(Column(2).XYZ, rotation * Vector3.Forward));

    public static Matrix operator *(in Matrix a, in Matrix b) => new(b.transposed * a.transposed);

    public static Vector4 operator *(in Matrix matrix, Vector4 vector) =>
        new(System.Numerics.Vector4.Transform(vector.Raw, matrix.transposed));

    public static bool operator ==(in Matrix a, in Matrix b) =>
        a.Column(0) == b.Column(0) && a.Column(1) == b.Column(1)
        && a.Column(2) == b.Column(2) && a.Column(3) == b.Column(3);

    public static bool operator !=(in Matrix a, in Matrix b) => !(a == b);

    /// <summary>The same mapping for libraries that multiply row vectors.</summary>
    public Matrix4x4 ForRowVectors() => transposed;

    public bool Equals(Matrix other) => transposed.Equals(other.transposed);
    public override bool Equals(object? other) => other is Matrix matrix && Equals(matrix);
    public override int GetHashCode() => transposed.GetHashCode();

    public override string ToString() => $"[{Column(0)} {Column(1)} {Column(2)} {Column(3)}]";
}
