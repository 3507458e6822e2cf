using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Interaction.Grabbing;

/// <summary>A place that things are meant to be put in or on. A prop let go while the cat looks here falls into its middle.</summary>
public sealed class DropTarget : Behaviour
{
    /// <summary>Metres from the eyes.</summary>
    private const float Reach = 1f;

    /// <summary>Metres by which the aim may miss.</summary>
    internal float _radius = 0.2f;

    /// <summary>Metres above it that the prop falls from.</summary>
    internal float _height = 0.12f;

    /// <summary>Metres from the middle that a prop may land, so that several do not pile up.</summary>
    internal float _spread;

    /// <summary>False while a door shuts it off.</summary>
    internal Func<bool> _isOpen = () => true;

    /// <summary>Where a prop would fall from to land in the target nearest the aim, if there is one.</summary>
    internal static Vector3? Near(Ray gaze, GrabbableObject prop) =>
        prop
            .SceneObject.Runtime.Scene.FindAll<DropTarget>()
            .Where(each => !each.Transform.IsWithin(prop.Transform) && each._isOpen() && each.Miss(gaze) < each._radius)
            .MinBy(each => each.Miss(gaze))
            ?.PlaceAbove();

    private float Miss(Ray gaze)
    {
        var way = Transform.Position - gaze.Origin;
        return way.Length() > Reach || Vector3.Dot(way, gaze.Direction) <= 0f
            ? float.PositiveInfinity
            : Vector3.ProjectOnPlane(way, gaze.Direction).Length();
    }

    private Vector3 PlaceAbove() =>
        Transform.Position
        + Vector3.Up * _height
        + Quaternion.Euler(0f, Random.Range(0f, 360f), 0f) * Vector3.Forward * _spread;
}
