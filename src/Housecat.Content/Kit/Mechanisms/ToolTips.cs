using Housecat.Engine.Physics;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Areas;

namespace Housecat.Content.Kit;

internal static class ToolTips
{
    /// <summary>A trigger with a body of its own, so that it hears what it touches whatever holds the tool.</summary>
    public static TriggerEnterListener AddTip(this Prop tool, Vector3 at, float radius) =>
        new Prop(tool.Point("Tip", at).SceneObject)
            .With(new Rigidbody { IsKinematic = true })
            .With(new SphereCollider { Radius = radius, IsTrigger = true })
            .Tagged<SeparateRigidbodyTag>()
            .SceneObject.Add<TriggerEnterListener>();
}
