using Housecat.Game.Core.SceneLoading;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Cat.Surfaces;
using Housecat.Game.Mechanisms.Attachers;
using Housecat.Game.Mechanisms.Breaking;

namespace Housecat.Game.World.Events;

public sealed partial class EnvironmentEventCollector
{
    public event Action<SceneType>? OnTransitionActivated;
    public event Action<SurfaceMarker>? OnDynamicObjectOnFloor;
    public event Action<SurfaceMarker>? OnDynamicObjectLeaveFloor;
    public event Action<SurfaceDetector, SurfaceMarker>? OnSurfaceTouch;
    public event Action<SurfaceDetector, SurfaceMarker>? OnSurfaceDeTouch;
    public event Action<ArticulationAttacher>? OnArticulationAttacherAttached;
    public event Action<ArticulationAttacher>? OnArticulationAttacherDeAttached;
    public event Action<Breakable>? OnBreakableBreak;

    private void InitHouse(PropWiring wire)
    {
        wire.All<TransitionAction>(prop => prop.OnSceneTransitionActivated += scene => wire.To(OnTransitionActivated)?.Invoke(scene));
        wire.All<ArticulationAttacher>(prop =>
        {
            prop.OnChildAttached += key => wire.To(OnArticulationAttacherAttached)?.Invoke(key);
            prop.OnChildDetached += key => wire.To(OnArticulationAttacherDeAttached)?.Invoke(key);
        });
        wire.All<SurfaceMarker>(prop =>
        {
            prop.OnFloorCollisionEnter += marker => wire.To(OnDynamicObjectOnFloor)?.Invoke(marker);
            prop.OnFloorCollisionExit += marker => wire.To(OnDynamicObjectLeaveFloor)?.Invoke(marker);
            prop.OnSurfaceTouch += (paw, marker) => wire.To(OnSurfaceTouch)?.Invoke(paw, marker);
            prop.OnSurfaceDeTouch += (paw, marker) => wire.To(OnSurfaceDeTouch)?.Invoke(paw, marker);
        });
        wire.All<Breakable>(prop => prop.OnBreak += (broken, _) => wire.To(OnBreakableBreak)?.Invoke(broken));
    }
}
