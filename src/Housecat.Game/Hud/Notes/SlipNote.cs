/*
 * Listens to every walker that can slip and, when one does so out of the player's sight, plays a
 * sound and opens a card with the walker's name. From then on each frame turns the card's pointer
 * towards the fallen head, until the time runs out or the head is destroyed. There is one card, so
 * a later unseen slip takes it over and starts its time again.
 */
using Housecat.Engine.Graphics;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Hud.Watch;
using Housecat.Game.Props.Pranks.Traps;
using Housecat.Game.Sound;

namespace Housecat.Game.Hud.Notes;

/// <summary>
/// A peel that the player has laid does its work while he looks elsewhere. He hears it, and is shown where to look.
/// </summary>
public sealed class SlipNote : Behaviour
{
    /// <summary>Seconds.</summary>
    private const float ShowTime = 5f;

    /// <summary>Metres within which nobody overlooks it.</summary>
    private const float InPlainView = 5f;

    private const float Whistle = 0.6f;

    internal SceneObject _card;
    internal Label _text;

    internal SidePointer _pointer;

    private AudioEventSystem _audioEventSystem;
    private PlayerMovement _cat;
    /// <summary>
    /// Found once at the start. The same array serves to unsubscribe, and while it is empty that
    /// loop does nothing.
    /// </summary>
    private BananaAffector[] _walkers = [];
    private Transform? _fallen;
    private float _endsAt;

    public void Construct(AudioEventSystem audioEventSystem, PlayerMovement cat) =>
        (_audioEventSystem, _cat) = (audioEventSystem, cat);

    protected override void OnStart()
    {
        _walkers = Scene.FindAll<BananaAffector>();
        foreach (var walker in _walkers)
            walker.OnSlipped += Tell;
    }

    protected override void OnFrame()
    {
        // A slip at second 10 keeps the card until 15, but a head destroyed sooner closes it at
        // once, before its position is read.
        _card.SetActive(_fallen is { SceneObject.IsDestroyed: false } && Time.Now < _endsAt);
        if (_card.IsActiveSelf)
            _pointer.PointTo(_fallen!.Position, _cat.Transform);
    }

    protected override void OnDestroy()
    {
        foreach (var walker in _walkers)
            walker.OnSlipped -= Tell;
    }

    private void Tell(BananaAffector walker)
    {
        // A slip in view returns before anything is changed, so a card already open for another
        // walker stays as it is.
        if (Graphics.MainCamera is not { } camera || Sees(camera, walker.Head.Position))
            return;

        _audioEventSystem.PlayOnHead(_audioEventSystem.BananaSlide, Whistle);
        _text.Text = $"{NameOf(walker)} has slipped!";
        (_fallen, _endsAt) = (walker.Head, Time.Now + ShowTime);
        // Opened here rather than in the next OnFrame, so that the panel is already active when it
        // is punched.
        _card.SetActive(true);
        _card.Require<Panel>().Punch();
    }

    /// <summary>
    /// The name comes from the first cat pursuit among the actions of the walker's actor. Without
    /// an actor, a pursuit or a name it is "Somebody".
    /// </summary>
    private static string NameOf(BananaAffector walker) =>
        walker.GetInParent<ActorAI>()?.GetAllInChildren<ActorAction>().OfType<ICatPursuit>().FirstOrDefault()?.Hunter
        ?? "Somebody";

    /// <summary>
    /// The head must be within the picture, in front of the camera, less than InPlainView deep and
    /// not hidden by scenery. At (0.5, 0.5, 7) it is in the middle of the picture but too far off,
    /// so the slip is told.
    /// </summary>
    private bool Sees(Camera camera, Vector3 head) =>
        camera.WorldToViewportPoint(head) is { X: > 0f and < 1f, Y: > 0f and < 1f, Z: > 0f and < InPlainView }
        && !Physics.Linecast(camera.Transform.Position, head, GameLayers.Scenery, QueryTriggers.Ignore);
}
