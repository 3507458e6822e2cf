using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.SmartCubes;

/// <summary>A trigger on a face of a cube. It notices one face of another cube at a time.</summary>
public sealed class CubeSide : Behaviour
{
    public SmartCubeSide CubeSideType;

    private CubeSide? _attached;

    /// <summary>The other cube, its face, and this face.</summary>
    public event Action<SmartCube, SmartCubeSide, SmartCubeSide>? OnCubeAttached;

    public event Action<SmartCube, SmartCubeSide, SmartCubeSide>? OnCubeDetached;

    public bool IsCubeAttached => _attached is not null;
    public SmartCube SmartCube => field ??= GetInParent<SmartCube>()!;

    protected override void OnTriggerEnter(Collider other) => Attach(other);

    /// <summary>A face that came while another was attached takes its place when that one leaves.</summary>
    protected override void OnTriggerStay(Collider other) => Attach(other);

    protected override void OnTriggerExit(Collider other)
    {
        if (_attached is not { } face || other.SceneObject != face.SceneObject)
            return;
        _attached = null;
        OnCubeDetached?.Invoke(face.SmartCube, face.CubeSideType, CubeSideType);
    }

    private void Attach(Collider other)
    {
        if (IsCubeAttached || other.Get<CubeSide>() is not { } face || face.SmartCube == SmartCube)
            return;
        _attached = face;
        OnCubeAttached?.Invoke(face.SmartCube, face.CubeSideType, CubeSideType);
    }
}
