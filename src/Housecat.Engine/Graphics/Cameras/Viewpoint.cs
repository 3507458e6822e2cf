using Housecat.Engine.Scenes;

namespace Housecat.Engine.Graphics.Cameras;

/// <summary>Marks a place that screenshots of the scene are taken from. They are named after its object.</summary>
public sealed class Viewpoint : Component
{
    /// <summary>Degrees.</summary>
    public float FieldOfView { get; set; } = 60;

    public static SceneObject Create(string name, Vector3 from, Vector3 towards, SceneObject? parent = null)
    {
        var marker = new SceneObject(name, parent);
        marker.Transform.Position = from;
        marker.Transform.LookAt(towards);
        marker.Add<Viewpoint>();
        return marker;
    }
}
