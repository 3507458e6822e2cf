using Housecat.Content.Kit;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Props.Claws;
using Housecat.Toolkit.Painting;

namespace Housecat.Content.Characters.Cat.Paws;

/// <summary>The marks that the claws leave: lines on furniture, and scars on characters.</summary>
internal static class Claws
{
    private const int KeptLines = 48;

    /// <summary>Metres between claws, and from the paw's centre to just inside its front.</summary>
    private const float Gap = 0.012f;
    private const float Front = 0.013f;

    /// <summary>Degrees. Claws are hooked, and so reach a rug or a seat that the cat sees at a slant.</summary>
    private const float Droop = 25;

    /// <summary>Metres. A scarring blade is long, since a character's colliders only roughly follow the skin.</summary>
    private const float BladeReach = 0.06f;

    /// <summary>
    /// How many times further apart the scars are than the lines on furniture, so that each is seen by itself.
    /// </summary>
    private const float ScarSpread = 1.9f;

    private static readonly Shader ScratchShader = Shader.Load(typeof(Claws), "Scratch.glsl");

    public static Material LineMaterial =>
        Materials.Get(nameof(Claws), () => new Material(ScratchShader).WithBlending(BlendMode.Alpha));

    /// <summary>Returns the claws that draw lines.</summary>
    public static ClawLineDrawer[] AddTo(SurfaceDetector paw, LayerMask touchable)
    {
        float[] places = [-Gap, 0, Gap];
        paw.SceneObject.Add(
            new ClawsOnPawLineDrawer
            {
                _drawLayers = LayerMask.Of(GameLayers.Character, GameLayers.Garment),
                _pawStatePoser = paw.PawStatePoser,
                _surfaceDetector = paw,
                _worldspacePainter = paw.SceneObject.Add(
                    new WorldspacePainterScratches { Category = PaintableCategory.Scars, brushHardness = 0 }
                ),
                _rayDistance = BladeReach * 2,
                claws =
                [
                    .. places.Select(x => new ClawPaintingData(
                        Point("Blade", x * ScarSpread, -0.1f),
                        Point("Blade tip", x * ScarSpread, BladeReach)
                    )),
                ],
            }
        );
        return
        [
            .. places.Select(x =>
            {
                var claw = Point("Claw", x, Front);
                claw.LocalRotation = Quaternion.Euler(Droop, 0, 0);
                return claw.SceneObject.Add(
                    new ClawLineDrawer { _drawLayers = touchable, _pawStatePoser = paw.PawStatePoser }
                );
            }),
        ];

        // On a slant, so that a sideways swipe leaves three lines too.
        Transform Point(string name, float x, float z) =>
            Foreleg.Bone(name, paw.Transform, new(x * 0.75f, x * 0.66f, z));
    }

    public static void AddLinePool(SceneObject owner)
    {
        var pool = new SceneObject("Scratches", owner);
        pool.Add(
            new ClawDrawLineObjectPool
            {
                _lineRenderers =
                [
                    .. Enumerable
                        .Range(0, KeptLines)
                        .Select(_ =>
                            new SceneObject("Scratch", pool).Add(
                                new LineRenderer { Width = 0.009f, SharedMaterial = LineMaterial }
                            )
                        ),
                ],
            }
        );
    }
}
