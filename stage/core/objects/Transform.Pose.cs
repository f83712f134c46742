namespace Stage;

// Position, rotation and scale. Local values are kept; what they mean in the world is worked out when somebody asks.
public partial class Transform
{
    [Authored] private Vector3 localPosition;
    [Authored] private Quaternion localRotation = Quaternion.Identity;
    [Authored] private Vector3 localScale = Vector3.One;

    // While this is stale, so is everything below. That lets a move stop at the first child that knows already.
    private bool worldIsStale = true;
    private bool inverseIsStale = true;
    private Matrix localToWorld;
    private Matrix worldToLocal;
    private Quaternion worldRotation;

    /// <summary>Relative to the parent.</summary>
    public Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            if (value.Equals(localPosition))
                return;
            var before = localPosition;
            MoveLocally(value);
            OnMovedFrom(before);
        }
    }

    /// <summary>Relative to the parent.</summary>
    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            var rotation = value.IsNormalized ? value : value.Normalized;
            if (rotation.Equals(localRotation))
                return;
            localRotation = rotation;
            MarkMoved();
        }
    }

    /// <summary>Relative to the parent.</summary>
    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            if (value.Equals(localScale))
                return;
            localScale = value;
            MarkMoved();
        }
    }

    /// <summary><see cref="LocalRotation"/> in degrees: pitch about x, heading about y, roll about z.</summary>
    public Vector3 LocalEuler
    {
        get => localRotation.Euler;
        set => LocalRotation = Quaternion.FromEuler(value);
    }

    /// <summary>In the world.</summary>
    public Vector3 Position
    {
        get
        {
            RefreshWorld();
            return localToWorld.Origin;
        }
        set
        {
            if (!value.Equals(Position))
                LocalPosition = Parent is { } parent ? parent.PointToLocal(value) : value;
        }
    }

    /// <summary>In the world.</summary>
    public Quaternion Rotation
    {
        get
        {
            RefreshWorld();
            return worldRotation;
        }
        set
        {
            if (!value.Equals(Rotation))
                LocalRotation = Parent is { } parent ? parent.Rotation.Inverse * value : value;
        }
    }

    /// <summary>
    /// The scale in the world, along the object's own axes. Below a turned parent with unequal scales an object is
    /// skewed as well, which these three numbers can't tell.
    /// </summary>
    public Vector3 WorldScale => LocalToWorld.ScaleAlong(Rotation);

    public Matrix LocalToWorld
    {
        get
        {
            RefreshWorld();
            return localToWorld;
        }
    }

    /// <summary>The way back. Along an axis with scale 0 every point of the world lies at 0.</summary>
    public Matrix WorldToLocal
    {
        get
        {
            RefreshWorld();
            if (inverseIsStale)
            {
                if (!localToWorld.TryInvert(out worldToLocal))
                    worldToLocal = InverseOfFlatSpace();
                inverseIsStale = false;
            }
            return worldToLocal;
        }
    }

    /// <summary>From its own space to its parent's.</summary>
    internal Matrix LocalToParent => Matrix.Pose(localPosition, localRotation, localScale);

    /// <summary>For painters that don't read the world pose: the next move has to ask for a new picture all the same.</summary>
    internal void MarkShown() => RefreshWorld();

    private protected void MoveLocally(Vector3 position)
    {
        if (position.Equals(localPosition))
            return;
        localPosition = position;
        MarkMoved();
    }

    /// <summary>Somebody has set the position.</summary>
    private protected virtual void OnMovedFrom(Vector3 before)
    {
    }

    private void RefreshWorld()
    {
        if (!worldIsStale)
            return;

        localToWorld = LocalToParent;
        worldRotation = localRotation;
        if (Parent is { } parent)
        {
            parent.RefreshWorld();
            localToWorld = parent.localToWorld * localToWorld;
            worldRotation = parent.worldRotation * localRotation;
        }
        worldIsStale = false;
    }

    private Matrix InverseOfFlatSpace()
    {
        var scale = WorldScale;
        var shrink = new Vector3(Reciprocal(scale.X), Reciprocal(scale.Y), Reciprocal(scale.Z));
        return Matrix.Scaling(shrink) * Matrix.Rotation(worldRotation.Inverse) * Matrix.Translation(-localToWorld.Origin);

        static float Reciprocal(float factor) => factor == 0 ? 0 : 1 / factor;
    }

    private void MarkMoved()
    {
        Stillness.Disturb();
        if (worldIsStale)
            return;

        worldIsStale = true;
        inverseIsStale = true;
        // A painter reads every pose that it shows: what was stale already has asked for the next picture.
        RedrawIfSeen();
        for (var i = 0; i < children.Count; i++)
            children[i].MarkMoved();
    }

    internal void RedrawIfSeen()
    {
        if (!Redraw.IsRequested && IsSeen())
            Redraw.Request();
    }

    /// <summary>Of two things in one plane the later one covers the other.</summary>
    private void RedrawIfAnythingIsSeen()
    {
        RedrawIfSeen();
        for (var i = 0; i < children.Count && !Redraw.IsRequested; i++)
            children[i].RedrawIfAnythingIsSeen();
    }

    private bool IsSeen()
    {
        if (!gameObject.IsActiveInHierarchy)
            return false;

        var components = gameObject.ComponentList;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i].Traits.Visible && components[i].enabled)
                return true;
        }
        return false;
    }

    /// <summary>
    /// Unless it was made with a pose of its own. To call before it takes over the other one's children: they have to learn
    /// that their parent is new.
    /// </summary>
    private void TakePoseOf(Transform other)
    {
        other.MarkMoved();
        var hasOwnPose = localPosition != Vector3.Zero || localRotation != Quaternion.Identity || localScale != Vector3.One;
        if (!hasOwnPose)
            (localPosition, localRotation, localScale) = (other.localPosition, other.localRotation, other.localScale);
    }

    private WorldPose CurrentWorldPose() => new(Position, Rotation, WorldScale);

    private void MoveTo(in WorldPose pose)
    {
        Position = pose.Position;
        Rotation = pose.Rotation;

        var scaleOfOne = Parent is { } parent
            ? (parent.LocalToWorld * Matrix.Rotation(localRotation)).ScaleAlong(Rotation)
            : Vector3.One;
        LocalScale = new Vector3(
            Undo(pose.Scale.X, scaleOfOne.X), Undo(pose.Scale.Y, scaleOfOne.Y), Undo(pose.Scale.Z, scaleOfOne.Z));

        // Nothing can be seen below a scale of 0, but the parent may grow again.
        static float Undo(float wanted, float given) => given == 0 ? wanted : wanted / given;
    }

    private readonly record struct WorldPose(Vector3 Position, Quaternion Rotation, Vector3 Scale);
}
