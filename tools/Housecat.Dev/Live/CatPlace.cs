using System.Globalization;
using Housecat.Engine;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Cat.Movement;

namespace Housecat.Dev.Live;

/// <summary>Where the cat stands and looks. It is kept as a text, for the next process.</summary>
/// <param name="Yaw">Degrees.</param>
/// <param name="Tilt">Degrees.</param>
internal sealed record CatPlace(SceneType Scene, Vector3 Position, float Yaw, float Tilt)
{
    public static CatPlace? Of(Runtime runtime) =>
        runtime.Scene.Find<PlayerTransformManipulator>() is { } cat
            ? new(
                runtime.Container.Resolve<SceneLoadingService>().CurrentSceneType,
                cat.Transform.Position,
                cat.Transform.EulerAngles.Y,
                cat._playerMovement.View.HeadTilt
            )
            : null;

    public static CatPlace? Parse(string text) =>
        text.Split(' ') is [var scene, var x, var y, var z, var yaw, var tilt]
            ? new(Enum.Parse<SceneType>(scene), new(Number(x), Number(y), Number(z)), Number(yaw), Number(tilt))
            : null;

    public override string ToString() =>
        string.Create(CultureInfo.InvariantCulture, $"{Scene} {Position.X} {Position.Y} {Position.Z} {Yaw} {Tilt}");

    /// <summary>
    /// Call when the scene has loaded. Of several teleports the last holds, so the scene's own beginning doesn't.
    /// </summary>
    public void PutCat(Scene scene)
    {
        if (scene.Find<PlayerTransformManipulator>() is not { } cat)
            return;

        var place = scene.Spawn(new SceneObject("Where the cat was"), Position, Quaternion.Euler(0f, Yaw, 0f));
        cat.TeleportTo(place.Transform, delay: 0f, isFreeze: false, isFade: false, fadeDuration: 0f);
        cat._playerMovement.View.HeadTilt = Tilt;
    }

    private static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}
