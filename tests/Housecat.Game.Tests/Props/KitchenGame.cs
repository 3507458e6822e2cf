/*
 * Builds a CatGame from a list of prop factories with coordinates and adds short player actions
 * for the kitchen tests. The actions end with a wait, so their effects can settle before the
 * caller checks anything.
 */
using Housecat.Content.Kit;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Events;
using Housecat.Game.Props.Foods;

namespace Housecat.Game.Tests.Props;

/// <summary>The cat and some kitchen things on a wide floor.</summary>
internal sealed class KitchenGame(params (Func<Prop> Make, float X, float Y, float Z)[] things)
    : CatGame(scene => Array.ForEach(things, thing => scene.Put(thing.Make(), thing.X, thing.Y, thing.Z)))
{
    public EnvironmentEventCollector Hub => Service<EnvironmentEventCollector>();

    public T The<T>()
        where T : Component => Scene.Require<T>();

    public Food Food(string name) => this.Thing(name).Get<Food>();

    public void Use(string name) => Player.Interact(this.Thing(name).SceneObject).Wait(0.3f);

    public void Take(string name)
    {
        Player.StandBy(this.Thing(name).SceneObject).Interact().Wait(0.3f);
        // Stops the test here if the paw took another thing or nothing.
        Assert.Equal(name, this.Held?.SceneObject.Name);
    }

    /// <summary>Stands at that height so that what it holds is over the spot, and lets go.</summary>
    public void DropOn(Vector3 spot, float standingAt = 0)
    {
        // Looking far ahead at eye height keeps the gaze level while the held thing's offset is
        // measured.
        Player
            .StandAt(new(spot.X, standingAt, spot.Z - 0.6f))
            .LookAt(Player.Eyes.Position + Vector3.Forward * 9)
            .Wait(0.3f);
        // Shifts the player by the horizontal gap: a thing held 0.1 to the left of the spot moves
        // the player 0.1 to the right. Something must be held already.
        Player.StandAt(Player.Position + (spot - this.Held!.Transform.Position).WithY(0)).Wait(0.3f).Drop().Wait(1);
    }

    public void Lay(string name, Vector3 at)
    {
        this.Thing(name).Transform.SetPose(at, Quaternion.Identity);
        RunSeconds(0.3f);
    }
}
