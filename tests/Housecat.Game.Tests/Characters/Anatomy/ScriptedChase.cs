using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Brain;

namespace Housecat.Game.Tests.Characters.Anatomy;

/// <summary>Granny is after the cat whenever the test says so.</summary>
internal sealed class ScriptedChase : ActorAction, ICatPursuit
{
    public string Hunter { get; set; } = "Granny";

    public Transform HunterHead => Transform;

    public bool IsHunterDown { get; set; }

    public static void Spawn(Scene scene)
    {
        var actors = new SceneObject("Actors").Add<ActorsContainer>();
        new SceneObject("Granny", actors.SceneObject).Add<ScriptedChase>();
        actors.LinkActors();
        scene.Spawn(actors.SceneObject);
    }

    protected override IEnumerator<Wait> OnPerformAction()
    {
        yield break;
    }
}
