using Housecat.Content.Characters.Cat;
using Housecat.Engine;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Interaction.Aiming;
using Housecat.Testing;
using Housecat.Testing.Game;

namespace Housecat.Dev.Sessions;

/// <summary>Random play that gets round to every thing in the scene, and what must never happen in it.</summary>
internal sealed class Soak : IDisposable
{
    /// <summary>Metres. Nothing of any scene lies this low, and the net that puts things back is lower still.</summary>
    private const float LostBelow = -6f;

    /// <summary>Metres. What has been eaten or used up waits lower than this.</summary>
    private const float OutOfPlay = -50f;

    /// <summary>Metres a second.</summary>
    private const float TopSpeed = 12f;

    /// <summary>Seconds, of which the cat spends less than <see cref="Step"/> metres away from one spot.</summary>
    private const float LongestStandstill = 30f;
    private const float Step = 0.3f;

    /// <summary>How often one thing may fall out of the world: put back, it must stay.</summary>
    private const int MostFalls = 3;

    /// <summary>Seconds.</summary>
    private const float TimeForOneThing = 12f;
    private const int FramesBetweenChecks = 10;

    /// <summary>Metres that the cat may run before it is taken elsewhere.</summary>
    private const float FarthestEdge = 6f;

    private readonly HeadlessGame _game;
    private readonly RandomPlayer _player;
    private readonly TestPlayer _guide;
    private readonly SeededRandom _random;
    private readonly StuckWatch _days = new();
    private readonly SlowestFrame _slowest = new();
    private readonly Dictionary<PhysicsBody, (int Falls, float Last)> _fallen = [];
    private Scene? _scene;
    private (Vector3 Spot, float Since) _stay;
    private float _nextVisit = TimeForOneThing;

    private Soak(SceneType scene, int seed, bool isRealTime)
    {
        _game = new HeadlessGame(scene, seed, isRealTime);
        _player = new RandomPlayer(_game.Input, seed);
        _random = new SeededRandom(seed);
        _guide = new TestPlayer(new Guided(_game.Runtime));
    }

    private float Now => _game.Runtime.Time.RealTime;

    /// <summary>Returns what went wrong, or null, and where the game was slowest.</summary>
    public static (string? Failure, string Slowest) Run(
        SceneType scene,
        int seed,
        float minutes,
        bool isRealTime = false
    )
    {
        using var soak = new Soak(scene, seed, isRealTime);
        string? failure = null;
        while (soak.Now < minutes * 60f && failure is null)
            failure = soak.Play();
        if (failure is not null)
            failure = $"After {soak.Now:0.0} s in {soak._game.Runtime.Scene.Name}: {failure}";
        return (failure, $"{soak._slowest}");
    }

    public void Dispose() => _game.Dispose();

    private static bool IsBelowTheWorld(PhysicsBody body) => body.Transform.Position.Y is < LostBelow and > OutOfPlay;

    private static bool IsFinite(PhysicsBody body) =>
        float.IsFinite(
            body.Transform.Position.LengthSquared()
                + body.Transform.Rotation.LengthSquared()
                + body.Velocity.LengthSquared()
        );

    private string? Play()
    {
        // A cat that is stuck has to get out by itself.
        if (Now > _nextVisit && Now - _stay.Since < TimeForOneThing)
            VisitSomething();
        _player.Act(_game.Runtime);
        _slowest.Measure(_game.Runtime, _game.Step);
        return _game.Runtime.Time.FrameCount % FramesBetweenChecks == 0 ? FindFailure() : null;
    }

    private void VisitSomething()
    {
        _nextVisit = Now + TimeForOneThing;
        var things = _game.Runtime.Scene.FindAll<InteractableObject>();
        if (things.Length == 0 || !_game.Input.IsPointerCaptured)
            return;

        _player.Rest();
        try
        {
            var before = _guide.Position;
            _guide.StandBy(things[_random.Range(0, things.Length)]);
            if (IsOutside(_guide.Position + Vector3.Up * PlayerCat.EyeHeight))
                _guide.StandAt(before);
            else
                _game.Input.Tap(Key.E);
        }
        catch (Exception exception) when (exception is InvalidOperationException or TimeoutException)
        {
            // Out of reach from any floor. What the game itself has thrown is among its complaints.
        }
    }

    /// <summary>Whether the cat could fall out of the world from here. In the rooms, floors end at walls.</summary>
    private bool IsOutside(Vector3 eyes)
    {
        var physics = _game.Runtime.Physics;
        for (var bearing = 0f; bearing < 360f; bearing += 30f)
        {
            var ahead = Quaternion.Euler(0f, bearing, 0f) * Vector3.Forward;
            for (var distance = 0.5f; distance <= FarthestEdge && !Hits(eyes, ahead, distance); distance += 0.5f)
            {
                if (!Hits(eyes + ahead * distance, Vector3.Down, eyes.Y - LostBelow))
                    return true;
            }
        }
        return false;

        bool Hits(Vector3 from, Vector3 direction, float reach) =>
            physics.Raycast(from, direction, out _, reach, CatCollisions.Solid, QueryTriggers.Ignore);
    }

    private string? FindFailure()
    {
        var scene = _game.Runtime.Scene;
        // Whatever fell in an earlier scene would keep all of it in memory.
        if (_scene != scene)
            _fallen.Clear();
        _scene = scene;
        if (_game.Complaints.Find(entry => entry.Exception is not null) is { Exception: not null } complaint)
            return $"{complaint.Text} {complaint.Exception}";

        foreach (var body in scene.FindAll<PhysicsBody>())
        {
            if (!IsFinite(body))
                return $"{body} has a pose or a speed that is not a number.";
            if (IsBelowTheWorld(body) && IsLost(body))
                return $"{body} keeps falling out of the world at {body.Transform.Position}.";
        }

        foreach (var person in scene.FindAll<ActorAI>())
        {
            if (Array.Find(person.GetAllInChildren<Rigidbody>(), IsBelowTheWorld) is { } limb)
                return $"{limb} of {person} is lost at {limb.Transform.Position}.";
            if (SpeedOf(person) is > TopSpeed and var speed)
                return $"{person} flies at {speed:0} m/s.";
        }
        return _days.Find(scene, Now) ?? (scene.Find<PlayerMovement>() is { } cat ? FindFailure(cat) : null);
    }

    private string? FindFailure(PlayerMovement cat)
    {
        var position = cat.Transform.Position;
        if (position.Y < LostBelow)
            return $"the cat is lost at {position}.";
        if (cat.Rigidbody.Velocity.Length() is > TopSpeed and var speed)
            return $"the cat flies at {speed:0} m/s at {position}.";
        if (Vector3.Distance(position, _stay.Spot) > Step)
            _stay = (position, Now);
        return Now - _stay.Since > LongestStandstill ? $"the cat is stuck at {position}." : null;
    }

    private bool IsLost(PhysicsBody body)
    {
        if (body.SceneObject.Layer != GameLayers.Dynamic)
            return false;

        var (falls, last) = _fallen.GetValueOrDefault(body);
        if (falls == 0 || Now - last > 1f)
            _fallen[body] = (++falls, Now);
        return falls >= MostFalls;
    }

    /// <summary>Of the whole body: a limb may be flung about as somebody falls.</summary>
    private static float SpeedOf(ActorAI person)
    {
        var (momentum, mass) = (Vector3.Zero, 0f);
        foreach (var limb in person.GetAllInChildren<Rigidbody>())
        {
            if (!limb.IsKinematic)
                (momentum, mass) = (momentum + limb.Velocity * limb.Mass, mass + limb.Mass);
        }
        return mass > 0f ? momentum.Length() / mass : 0f;
    }

    /// <summary>What the guide needs to take the cat somewhere.</summary>
    private sealed class Guided(Runtime runtime) : TestRuntime(runtime);
}
