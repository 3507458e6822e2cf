/*
 * Takes the player's screen first, then gives each wanted viewpoint a camera of its own for as
 * long as its picture needs. TakeAll is lazy and every picture runs frames of the game, so the
 * scene moves on between one picture and the next.
 */
using Housecat.Engine;
using Housecat.Engine.Graphics;
using Housecat.Engine.Graphics.Cameras;
using Housecat.Engine.Graphics.Textures;

namespace Housecat.Dev.Shots;

/// <summary>
/// Pictures of a running scene: the player's screen, then each viewpoint without the paws or the interface.
/// </summary>
internal static class Photographer
{
    /// <summary>A room that comes into sight gets its shadows little by little.</summary>
    public const int FramesForShadows = 24;

    private const string PlayerShot = "Player";

    /// <summary>The names are distinct, and safe as file names.</summary>
    public static IEnumerable<(string Name, ImageTexture Picture)> TakeAll(Runtime runtime, string nameFilter)
    {
        var names = new HashSet<string>(StringComparer.OrdinalIgnoreCase);
        if (IsWanted(PlayerShot))
        {
            // ReadPixels returns what was drawn last, so a frame has to come first.
            DrawFrame(runtime);
            yield return (FileName(PlayerShot, names), runtime.Graphics.ReadPixels());
        }

        foreach (var viewpoint in runtime.Scene.FindAll<Viewpoint>())
        {
            if (IsWanted(viewpoint.SceneObject.Name))
                yield return (FileName(viewpoint.SceneObject.Name, names), TakeFrom(viewpoint, runtime));
        }

        bool IsWanted(string name) => name.Contains(nameFilter, StringComparison.OrdinalIgnoreCase);
    }

    private static ImageTexture TakeFrom(Viewpoint viewpoint, Runtime runtime)
    {
        // Far plane, background and layers follow the player's camera, or a new camera's defaults
        // if there is none.
        var player = runtime.Graphics.MainCamera ?? new Camera();
        var camera = viewpoint.SceneObject.Add(
            new Camera
            {
                Priority = int.MaxValue,
                FieldOfView = viewpoint.FieldOfView,
                Far = player.Far,
                Background = player.Background,
                RendererIndex = player.RendererIndex,
                CullingMask = player.CullingMask & ~player.OverlayLayers,
            }
        );

        for (var frame = 0; frame < FramesForShadows; frame++)
            DrawFrame(runtime);
        var picture = new Shutter(runtime.Graphics, camera).Take(() => DrawFrame(runtime));
        // Left in place, it would still hold the highest priority when the next viewpoint's camera
        // arrives.
        camera.DestroyNow();
        return picture;
    }

    private static void DrawFrame(Runtime runtime) => runtime.RunFrame(1f / runtime.Time.TargetFrameRate);

    private static string FileName(string name, HashSet<string> taken)
    {
        // "Hall (north)" becomes "Hall--north-". Different names can end up alike this way, so
        // uniqueness is checked afterwards.
        var plain = string.Concat(name.Select(letter => char.IsLetterOrDigit(letter) ? letter : '-'));
        var unique = plain;
        // A second "Hall" becomes "Hall-2" and a third "Hall-3". The set ignores case, so "hall"
        // counts as taken too.
        for (var number = 2; !taken.Add(unique); number++)
            unique = $"{plain}-{number}";
        return unique;
    }
}
