using Housecat.Engine.Audio;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Controls;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Lamps;

/// <summary>A bulb that every change of any of its controls toggles, so a push button toggles it twice.</summary>
public sealed class LightBulb : Behaviour
{
    /// <summary>Seconds, in which the controls settle into their first state.</summary>
    private const float ListenDelay = 0.3f;

    internal List<PhysicController> affectButtons = [];

    /// <summary>Its second material is the glass.</summary>
    internal MeshRenderer bulbMeshRenderer;
    internal MeshRenderer bulbShineMeshRenderer;

    [SetByContent]
    internal float volume = 1f;

    private readonly LoopingSound audioLoop = new();
    private AudioEventSystem _audioEventSystem;
    private PhysicsRunner _physicsRunner;
    private Routine? _subscribing;

    public event Action? OnChangeState;

    public bool IsLight { get; private set; }

    public void Construct(AudioEventSystem audioEventSystem, PhysicsRunner physicsRunner) =>
        (_audioEventSystem, _physicsRunner) = (audioEventSystem, physicsRunner);

    protected override void OnWake() => Show();

    protected override void OnEnable() => _subscribing = StartRoutine(Subscribe());

    protected override void OnDisable()
    {
        _subscribing?.Stop();
        foreach (var button in affectButtons)
            button.OnStateChanged -= Toggle;
    }

    private IEnumerator<Wait> Subscribe()
    {
        // The controls cannot settle while a new scene's physics is held still.
        do yield return Wait.Frame;
        while (_physicsRunner.IsFrozen);
        yield return Wait.Seconds(ListenDelay);
        foreach (var button in affectButtons)
            button.OnStateChanged += Toggle;
    }

    private void Toggle(PhysicController controller, int state, float linearSpeed, float angularSpeed)
    {
        IsLight = !IsLight;
        Show();
        if (IsLight)
            audioLoop.Play(_audioEventSystem.RefregiratorWorkNoiceLoop, Transform, volume);
        else
            audioLoop.FadeOut();
        OnChangeState?.Invoke();
    }

    private void Show() => BulbMaterials.Light(bulbMeshRenderer.Materials[1], bulbShineMeshRenderer.Material, IsLight);
}
