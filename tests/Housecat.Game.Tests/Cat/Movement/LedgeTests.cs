using Housecat.Content.Kit;
using Housecat.Content.Props;
using Housecat.Engine.Input;

namespace Housecat.Game.Tests.Cat.Movement;

/// <summary>Jumps from right against what the cat wants to get onto, with the way forward held down.</summary>
public sealed class LedgeTests
{
    public static TheoryData<string, float> Seat =>
        new()
        {
            { nameof(Seats.Stool), 0.45f },
            { nameof(Seats.Chair), 0.45f },
            { nameof(Seats.Pouffe), 0.32f },
            { nameof(Tables.Coffee), 0.45f },
        };

    [Theory]
    [MemberData(nameof(Seat))]
    public void The_cat_jumps_onto_the_seat_that_it_stands_against(string name, float height)
    {
        using var game = new CatGame(scene => scene.Spawn(Make(name), new(0, 0, 1), Quaternion.Identity));

        Assert.Equal(height, JumpAgainst(game), 0.04f);
    }

    [Theory]
    [InlineData(0.3f, 0.02f)]
    [InlineData(0.4f, 0.05f)]
    [InlineData(0.45f, 0.02f)]
    [InlineData(0.5f, 0.03f)]
    [InlineData(0.5f, 0.05f)]
    [InlineData(0.52f, 0.05f)]
    public void The_cat_jumps_onto_any_board_in_reach_that_it_stands_against(float height, float thickness)
    {
        using var game = new CatGame(scene =>
            CatGame.Block(scene, new(0, height - thickness, 1.2f), new(2, thickness, 0.8f))
        );

        Assert.Equal(height, JumpAgainst(game), 0.02f);
    }

    [Fact]
    public void A_jump_over_a_car_door_that_it_stands_against_ends_inside_the_car()
    {
        using var game = new CatGame(scene => CatGame.Block(scene, new(0, 0, 0.8f), new(2, 0.3f, 0.05f)));

        JumpAgainst(game);

        Assert.InRange(game.Player.Position.Z, 0.9f, 1.5f);
    }

    private static Prop Make(string name) =>
        name switch
        {
            nameof(Seats.Stool) => Seats.Stool(),
            nameof(Seats.Chair) => Seats.Chair(),
            nameof(Seats.Pouffe) => Seats.Pouffe(),
            _ => Tables.Coffee(),
        };

    private static float JumpAgainst(CatGame game)
    {
        var player = game.Player;
        player.Holding(
            Key.W,
            () =>
            {
                player.Wait(1).Press(Key.Space);
                game.RunUntil(() => !player.Movement.IsGrounded, withinSeconds: 0.5f);
                game.RunUntil(() => player.Movement.IsGrounded, withinSeconds: 1);
            }
        );
        return player.Land().Position.Y;
    }
}
