using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Interaction.Hitting;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.BuildingBricks;

/// <summary>
/// A building piece. Pieces snap into a tree of transforms, in which only the root's body is switched on.
/// </summary>
public sealed partial class ConstructorElement : Behaviour, IHitInteractable
{
    private const float BlockTime = 0.5f;

    internal ConstructorKey[] _keys = [];
    internal ConstructorLock[] _locks = [];
    internal LayerMask _constructorLockLayerMask;

    private double _blockedUntil;

    public bool IsRoot => !IsAttached;

    /// <summary>It hangs under another piece.</summary>
    public bool IsAttached { get; private set; }

    public bool IsCanBeActioned => Time.Now >= _blockedUntil;

    /// <summary>The piece whose key pulled this one in.</summary>
    public ConstructorElement? Parent { get; private set; }

    /// <summary>The pieces that hung themselves on this one by their keys.</summary>
    public List<ConstructorElement> PseudoParents { get; } = [];

    /// <summary>The pieces that this one's keys have joined, either way.</summary>
    public List<ConstructorElement> Children { get; } = [];

    public Rigidbody Rigidbody => field ??= Require<Rigidbody>();

    public SurfaceMarker SurfaceMarker => field ??= Require<SurfaceMarker>();

    /// <summary>The piece at the top of its assembly.</summary>
    public ConstructorElement Root => IsAttached ? SceneObject.Parent?.Get<ConstructorElement>()?.Root ?? this : this;

    protected override void OnFrame()
    {
        TryAttachElement();
        TryDetachElement();
    }

    private static Vector3[] GetFourDirections(Transform point) =>
        [point.Forward, -point.Forward, point.Right, -point.Right];

    /// <summary>
    /// Turns a piece by the quarter turn nearest to how it lies, and brings one of its points onto another's.
    /// </summary>
    private static void Snap(Transform piece, Transform ownPoint, Transform target)
    {
        var forward = GetFourDirections(target).MinBy(direction => Vector3.Angle(direction, ownPoint.Forward));
        piece.Rotation = Quaternion.LookRotation(forward, target.Up);
        piece.Position += target.Position - ownPoint.Position;
    }

    private void TryAttachElement()
    {
        foreach (var key in _keys)
        {
            if (!IsCanBeActioned)
                return;
            if (
                !Physics.Raycast(
                    key.Transform.Position,
                    key.Transform.Up,
                    out var hit,
                    key.Lenght,
                    _constructorLockLayerMask
                )
            )
                continue;

            // Pieces of one assembly are joined already, and joining them again could hang a piece under itself.
            if (hit.Collider.SceneObject.Parent?.Get<ConstructorElement>() is not { } other || other.Root == Root)
                continue;
            if (other.GetLock(hit.Collider) is not { } hitLock)
                continue;

            Children.Add(other);
            if (other.IsAttached)
                AttachHimself(other, hitLock, key);
            else
                AttachElement(other, hitLock, key);
        }
    }

    private ConstructorLock? GetLock(Collider collider) => Array.Find(_locks, own => own.Collider == collider);

    private void AttachElement(ConstructorElement element, ConstructorLock hitLock, ConstructorKey key)
    {
        element.Parent = this;
        element.HangUnder(this, hitLock.Transform, key.Transform);
    }

    private void AttachHimself(ConstructorElement parentElement, ConstructorLock hitLock, ConstructorKey key)
    {
        parentElement.PseudoParents.Add(this);
        HangUnder(parentElement, key.Transform, hitLock.Transform);
    }

    private void HangUnder(ConstructorElement holder, Transform ownPoint, Transform target)
    {
        SurfaceMarker.ReleaseFromPaws();
        Snap(Transform, ownPoint, target);
        Transform.SetParent(holder.Transform);
        SetAttached(true);
        holder.BlockActions();
    }

    // The body is switched off rather than destroyed, since the marker and the paws keep it in their lists.
    private void SetAttached(bool isAttached)
    {
        IsAttached = isAttached;
        Rigidbody.Enabled = !isAttached;
        BlockActions();
    }

    private void BlockActions() => _blockedUntil = Time.Now + BlockTime;
}
