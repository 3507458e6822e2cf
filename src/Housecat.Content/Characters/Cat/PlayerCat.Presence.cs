using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;

namespace Housecat.Content.Characters.Cat;

// How places notice the cat, and how it keeps the props around it awake.
public sealed partial class PlayerCat
{
    // Diameters in metres. Props are awake as far as a throw carries, and people as far as one can see what they do.
    private const float AwakeArea = 16f;
    private const float PreparedArea = 50f;

    private Transform _awakeArea;

    /// <summary>Carries the second presence agent; the task watch goes on it.</summary>
    public SceneObject Watch { get; private set; }

    private void AddPresence()
    {
        Watch = Part("Watch", Root, Vector3.Up * (Height / 2f));
        AddAgent(Root, SurfaceType.Player);
        Locomotion._presence = AddAgent(Watch, SurfaceType.CatWatch);
        _awakeArea = AddArea(AreaFunction.CharacterPresenceArea, AwakeArea);
        AddArea(AreaFunction.CharacterPrepareToPresenceArea, PreparedArea);
    }

    private static DistanceCheckAgent AddAgent(SceneObject carrier, SurfaceType type)
    {
        var kind = type == SurfaceType.CatWatch ? InteractionObject.CatWatch : InteractionObject.None;
        carrier.Add(
            new SurfaceMarker
            {
                SurfaceType = type,
                InteractionObject = kind,
                CanBeMouthGrabbed = false,
            }
        );
        return carrier.Add<DistanceCheckAgent>();
    }

    private Transform AddArea(AreaFunction function, float diameter)
    {
        var area = Part($"{function}", Root);
        area.Transform.LocalScale = new Vector3(diameter);
        area.Add(new DistanceCheckArea { AreaFormType = AreaFormType.Sphere, AreaFunction = function });
        return area.Transform;
    }
}
