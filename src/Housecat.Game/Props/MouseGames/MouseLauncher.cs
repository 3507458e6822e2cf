/*
 * Runs a timed catching game. LaunchMouses answers the button and calls Launch, which drops the
 * flap, pushes the mice out and starts CountDown; OpenHoles follows after GetawayTime. The holes'
 * events move toys between _mousesInHoles and _uncaughtMouses through ReturnMouse and LostMouse. A
 * round ends in one place, when OnFrame finds the holes open and the mice all home and calls
 * Reload. A timeout takes the same path, because CountDown sends loose mice home and leaves the
 * reset to OnFrame.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Props.Controls;
using Housecat.Game.Sound;
using Housecat.Game.World.Activity;

namespace Housecat.Game.Props.MouseGames;

/// <summary>Lets its toy mice loose along its forward axis, and gives the cat a while to bring them all home.</summary>
public sealed class MouseLauncher : Behaviour, IDeactivationBlocker
{
    // Seconds.
    private const float GetawayTime = 3f;
    private const float LeastTimeForAWin = 0.1f;
    private const float AwakeAfterGame = 5f;

    private const float BorderSpring = 0.2f;

    // Kilograms.
    private const float ShutBorderMass = 1f;
    private const float OpenBorderMass = 0.2f;

    internal ButtonLinear _launchButton;
    internal ButtonInteractable _launchButtonInteractable;

    /// <summary>A flap that falls open without its spring.</summary>
    internal ArticulationBody _border;

    internal Label _timerText;
    internal Label _messageText;
    internal Collider _buttonCollider;
    internal Collider _fenceCollider;
    internal List<MouseToy> _mouseToys;
    internal MouseHole[] _holes;

    /// <summary>Seconds.</summary>
    internal float _timeForRound;

    private readonly List<MouseToy> _mousesInHoles = [];
    private readonly List<MouseToy> _uncaughtMouses = [];
    private readonly LoopingSound _loopMusic = new();
    private AudioEventSystem _audioEventSystem;
    private CountdownText _timer;
    private Routine? _countdown;
    private float _remainingTime;
    /// <summary>
    /// A moment on the Time.SinceSceneLoad clock, not a span. It is 0 before the first game, so
    /// deactivation is also held off for the first 5 s after the scene loads.
    /// </summary>
    private float _timeSinceGameEnded;

    public event Action? OnLaunched;
    public event Action? OnMousesCatch;

    /// <summary>With how many mice the cat had brought home.</summary>
    public event Action<int>? OnTimeOvered;

    /// <summary>The mice have had their start, and the holes take them back.</summary>
    public bool IsMouseLounched { get; private set; }

    public bool IsGameStarted { get; private set; }

    private bool AreAllHome => _mousesInHoles.Count == _mouseToys.Count;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public bool IsCanBeDeactivated() => !IsGameStarted && Time.SinceSceneLoad - _timeSinceGameEnded > AwakeAfterGame;

    protected override void OnWake()
    {
        _timer = new(_timerText);
        _mousesInHoles.AddRange(_mouseToys);
    }

    protected override void OnEnable()
    {
        _launchButton.OnStateChanged += LaunchMouses;
        foreach (var hole in _holes)
        {
            hole.OnMouseReturned += ReturnMouse;
            hole.OnMouseRunaway += LostMouse;
        }
    }

    protected override void OnDisable()
    {
        _launchButton.OnStateChanged -= LaunchMouses;
        foreach (var hole in _holes)
        {
            hole.OnMouseReturned -= ReturnMouse;
            hole.OnMouseRunaway -= LostMouse;
        }
    }

    protected override void OnStart()
    {
        _messageText.Text = "";
        _border.XDrive = _border.XDrive with { Stiffness = BorderSpring };
    }

    protected override void OnFrame()
    {
        // Just after a launch the mice still count as home until LostMouse takes them off the
        // list, so without the flag the round could end on the next frame.
        if (IsMouseLounched && AreAllHome)
            Reload();
    }

    private void LaunchMouses(PhysicController button, int state, float linearSpeed, float angularSpeed)
    {
        if (state == 0)
            _audioEventSystem.PlayOnObject(_audioEventSystem.MouseGameButtonRelease, button.SceneObject);
        else if (IsGameStarted || !AreAllHome)
            button.ResetStateController();
        else
            Launch();
    }

    private void Launch()
    {
        _launchButtonInteractable.Enabled = false;
        _launchButtonInteractable.Outline?.Deactivate();
        MoveBorder(stiffness: 0f, OpenBorderMass);
        _audioEventSystem.PlayOnObject(_audioEventSystem.MouseGameButtonPush, _launchButton.SceneObject);
        _loopMusic.Play(_audioEventSystem.ActiveGamesMusicMousesLoop, Transform);
        foreach (var toy in _mousesInHoles)
        {
            // ReturnMouse leaves a body kinematic, and a kinematic body does not respond to
            // forces, so this comes before the push.
            toy.Rigidbody.IsKinematic = false;
            toy.EnableToy();
            toy.Rigidbody.AddForce(Transform.Forward - Transform.Up, ForceMode.Impulse);
        }
        Array.ForEach(_holes, hole => hole.Enabled = false);
        IsGameStarted = true;
        // The countdown starts now too, so the getaway comes out of the round: of 60 s, about 57 s
        // remain when the holes open.
        After(GetawayTime, OpenHoles);
        _countdown = StartRoutine(CountDown());
        _messageText.Text = "Catch mouses!";
        OnLaunched?.Invoke();
    }

    private void OpenHoles()
    {
        IsMouseLounched = true;
        Array.ForEach(_holes, hole => hole.Enabled = true);
    }

    private IEnumerator<Wait> CountDown()
    {
        for (_remainingTime = _timeForRound; _remainingTime > 0f; _remainingTime -= Time.DeltaTime)
        {
            _timer.Show(_remainingTime);
            yield return Wait.Frame;
        }
        // Counted before the teleports below, so mice sent home by the timeout are left out.
        OnTimeOvered?.Invoke(_mousesInHoles.Count);
        // Zip stops at the shorter side: three free holes and two loose mice make two pairs.
        // ToArray fixes the pairs first, because the loop removes from _uncaughtMouses, and
        // changing a list while it is being enumerated throws.
        foreach (var (hole, toy) in _holes.Where(hole => !hole.IsHoleBusy).Zip(_uncaughtMouses).ToArray())
        {
            _uncaughtMouses.Remove(toy);
            toy.TeleportToHole(hole);
        }
    }

    private void ReturnMouse(MouseToy toy)
    {
        _uncaughtMouses.Remove(toy);
        toy.DisableToy();
        toy.Rigidbody.IsKinematic = true;
        // A hole also reports the mouse that it finds in it when the scene starts.
        if (_mousesInHoles.Contains(toy))
            return;
        _mousesInHoles.Add(toy);
        _audioEventSystem.PlayOnObject(_audioEventSystem.MouseGameToyAttach, toy.SceneObject);
    }

    private void LostMouse(MouseToy toy)
    {
        // Only a toy that was counted as home becomes uncaught, so a repeated report cannot list
        // it twice.
        if (_mousesInHoles.Remove(toy))
            _uncaughtMouses.Add(toy);
    }

    private void Reload()
    {
        _launchButtonInteractable.Enabled = true;
        // A timeout leaves _remainingTime at or below zero, so it raises no win. Neither does a
        // last mouse that gets home with 0.05 s left.
        if (_remainingTime > LeastTimeForAWin)
            OnMousesCatch?.Invoke();
        MoveBorder(BorderSpring, ShutBorderMass);
        IsMouseLounched = IsGameStarted = false;
        _timeSinceGameEnded = Time.SinceSceneLoad;
        _loopMusic.FadeOut();
        _audioEventSystem.PlayOnObject(_audioEventSystem.ActiveGamesMusicMousesEnd, SceneObject);
        _launchButton.ResetStateController();
        _launchButton.SetButtonRelease();
        // After a win the routine is still waiting. Left running, it would find the time set to
        // zero below, leave its loop and raise OnTimeOvered as well.
        _countdown?.Stop();
        _messageText.Text = "";
        _remainingTime = 0f;
        _timer.Show(_remainingTime);
        StartRoutine(ShakeLoose());
    }

    /// <summary>Breaks whatever contacts hold the button and the flap where they are.</summary>
    private IEnumerator<Wait> ShakeLoose()
    {
        foreach (var collider in new[] { _buttonCollider, _fenceCollider })
        {
            collider.Enabled = false;
            yield return Wait.EndOfFrame;
            collider.Enabled = true;
            yield return Wait.EndOfFrame;
        }
        // A sleeping body is not simulated, so the restored spring could not move the flap until
        // something woke it.
        _border.WakeUp();
    }

    private void MoveBorder(float stiffness, float mass)
    {
        (_border.XDrive, _border.Mass) = (_border.XDrive with { Stiffness = stiffness }, mass);
        _audioEventSystem.PlayOnObject(_audioEventSystem.MouseGameBorderMove, _border.SceneObject);
    }
}
