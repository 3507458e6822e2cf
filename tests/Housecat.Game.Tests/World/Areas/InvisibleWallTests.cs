/*
 * Removes an invisible wall built from a thin card and checks that its collider goes off in the
 * same call, while the fade takes ten seconds to finish.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Physics;
using Housecat.Game.World.Areas;

namespace Housecat.Game.Tests.World.Areas;

public sealed class InvisibleWallTests
{
    [Fact]
    public void A_removed_wall_lets_things_through_at_once_and_fades_in_ten_seconds()
    {
        using var game = new FixtureGame();
        var card = Card("Wall").Tagged<BoxCollider>();
        var wall = card.SceneObject.Add(
            new InvisibleWall { Renderers = [card.Renderer], Colliders = [card.Get<BoxCollider>()] }
        );
        game.Spawn(card);

        wall.DisableWall();
        Assert.False(card.Get<BoxCollider>().Enabled);

        // RunUntil gives back the seconds it took, so the fade must end at 10 give or take 0.1;
        // the limit of 11 leaves room for a late finish to be measured.
        Assert.Equal(
            10f,
            game.RunUntil(() => card.Renderer.Material.GetFloat("_Distance") == 100f, withinSeconds: 11),
            0.1f
        );
    }

    private static Prop Card(string name) => Prop.Named(name).Looks(Shapes.Box(1, 1, 0.1f), Palette.Cream);
}
