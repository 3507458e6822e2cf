using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Plugs;
using Housecat.Toolkit.Ropes;
using Housecat.Toolkit.Ropes.Renderers;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Characters.Dog;

/// <summary>Only for show: the grid is what holds the dog back.</summary>
internal static class DogChain
{
    /// <summary>Metres of chain between two bends.</summary>
    private const float LinksLength = 0.2f;

    /// <summary>It starts in a loop round the stake.</summary>
    public static void AddTo(Prop places, Transform stake, DogBody body)
    {
        const int Bends = 7;
        const float LoopRadius = 0.6f;
        var chain = places.SlingRope(stake, body.Collar, radius: 0.016f, Palette.Slate, slack: 1);
        chain.simulation.resolution = 1 / LinksLength;
        ShowLinks(chain);
        chain.LaidAlong(
            Enumerable
                .Range(0, Bends)
                .Select(i => stake.Position + Quaternion.Euler(0, 60 + i * 45, 0) * Vector3.Forward * LoopRadius)
        );
        body.MovingBody.SceneObject.Add(new RopeActivityController { rope = chain });
    }

    /// <summary>
    /// A mesh for each stretch of the chain. With an odd number of links, the next stretch continues their turns.
    /// </summary>
    private static void ShowLinks(Rope chain)
    {
        const int Links = 5;
        const float Pitch = LinksLength / Links;
        var links = new Model().Floating();
        for (var i = 0; i < Links; i++)
            links.Add(
                Torus(Pitch * 0.42f, 0.006f, sides: 6)
                    .Turned(x: 90)
                    .Turned(y: i % 2 * 90)
                    .At(y: (i - Links / 2) * Pitch),
                Palette.Slate
            );
        chain.Get<RopeMeshRenderer>()!.DestroyNow();
        chain.Get<TubeRenderer>()!.DestroyNow();
        chain.ropeRenderer = chain.SceneObject.Add(
            new RopeChainRenderer
            {
                link = Shared<Mesh>.Get(nameof(ShowLinks), WithFarShapes),
                linkLength = LinksLength,
                linkMaterial = Materials.Matte,
            }
        );

        Mesh WithFarShapes()
        {
            var mesh = links.ToMesh();
            mesh.MakeFarShapes(0.02f);
            return mesh;
        }
    }
}
