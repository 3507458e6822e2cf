/*
 * Lays out one item and turns presses of its button into purchases or changes of dress. The shelf
 * calls Take and the category then calls Show; on the way out Hide comes before Clear. A press
 * goes through OnButtonChanged to Buy, which asks the money service and, if that succeeds, raises
 * OnButtonPressed so that the shelf can release the other buttons.
 */
using System.Globalization;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;
using Housecat.Game.Props.Controls;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Wardrobe;

/// <summary>A place for one item on a shelf, with a button that shows its price or whether it is worn.</summary>
public sealed class StuffPlace : Behaviour
{
    /// <summary>Seconds after the scene begins in which the button does nothing.</summary>
    private const float Cooldown = 2f;

    /// <summary>The next press makes no sound.</summary>
    public bool IsQuiet;

    internal Label _buttonText;
    internal Label _hoverText;
    internal SceneObject _iconFish;
    internal SceneObject _iconTshirt;

    /// <summary>What is seen of the button. It shrinks in its stead, so that the joint keeps its size.</summary>
    internal Transform _buttonFace;

    /// <summary>Seconds to grow or shrink.</summary>
    internal float _hoverAnimationSpeed = 0.2f;

    private ITransactionRepoService _transactionRepoService;
    private AudioEventSystem _audioEventSystem;
    private Collider[] _colliders = [];

    /// <summary>
    /// Raised after a successful Buy, not for a press that was refused or ignored.
    /// </summary>
    public event Action<ButtonLinear>? OnButtonPressed;

    public Stuff? StuffInPlace { get; private set; }
    public StuffPoint StuffPoint => field ??= GetInChildren<StuffPoint>()!;
    /// <summary>
    /// Looked up on first use, so the shelf and OnEnable can reach it without waiting for OnWake.
    /// </summary>
    public ButtonLinear Button => field ??= GetInChildren<ButtonLinear>()!;
    public bool IsBuyngButtonActive { get; private set; }

    public void Construct(ITransactionRepoService transactionRepoService, AudioEventSystem audioEventSystem) =>
        (_transactionRepoService, _audioEventSystem) = (transactionRepoService, audioEventSystem);

    public void SetButtonPressed(bool isQuiet)
    {
        // Set before the press, so that a Buy set off by it would already find the flag.
        IsQuiet = isQuiet;
        Button.SetButtonPress();
        _buttonText.Text = "EQUIPPED";
    }

    internal void Take(Stuff item)
    {
        (item.Transform.Position, item.Transform.Rotation) = (
            StuffPoint.Transform.Position,
            StuffPoint.Transform.Rotation
        );
        // The item is placed but not made visible; Show does that.
        StuffInPlace = item;
        ShowLook(item, item.IsBought);
    }

    internal void Clear()
    {
        StuffInPlace = null;
        Resize(_buttonFace, 0f);
    }

    internal void Show()
    {
        SetSolid(true);
        Resize(_buttonFace, 1f);
        if (StuffInPlace is not { } item)
            return;
        item.ShowStuff();
        Resize(item.Transform, 1f);
    }

    internal void Hide()
    {
        SetSolid(false);
        Resize(_buttonFace, 0f);
        // The callback is bound to the item itself, so it still works after Clear has emptied
        // StuffInPlace.
        if (StuffInPlace is { } item)
            Resize(item.Transform, 0f).OnComplete(item.HideStuff);
    }

    protected override void OnWake()
    {
        _colliders = GetAllInChildren<Collider>();
        _hoverText.Text = "TRY";
        After(Cooldown, () => IsBuyngButtonActive = true);
        Resize(_buttonFace, 0f);
    }

    protected override void OnEnable() => Button.OnStateChanged += OnButtonChanged;

    protected override void OnDisable() => Button.OnStateChanged -= OnButtonChanged;

    private void OnButtonChanged(PhysicController button, int state, float linearSpeed, float angularSpeed)
    {
        if (!IsBuyngButtonActive || StuffInPlace is not { } item)
            return;
        if (state == 1)
            Buy(item);
        else
            ShowLook(item, item.IsBought);
    }

    private void Buy(Stuff item)
    {
        if (!_transactionRepoService.TryToBuyStuff(item))
        {
            // A refused purchase must not leave the button down, since down stands for worn.
            Button.SetButtonRelease();
            return;
        }

        ShowLook(item, isOwned: true);
        // Written over ShowLook's text, which would say EQUIP or UNEQUIP if this copy's IsEquiped
        // were not set.
        _buttonText.Text = "EQUIPPED";
        OnButtonPressed?.Invoke(Button);
        if (!IsQuiet)
            _audioEventSystem.PlayOnObject(_audioEventSystem.MenuButton, SceneObject);
        // Quiet lasts for one successful press; a refused one returns earlier and leaves the flag
        // set.
        IsQuiet = false;
    }

    private void ShowLook(Stuff item, bool isOwned)
    {
        // Ownership is tested first, so an item that is only tried on still shows its price. A
        // Price of 50 reads "50" beside the fish; once owned, it reads as one of the three words
        // beside the shirt.
        _buttonText.Text =
            !isOwned ? item.Price.ToString(CultureInfo.InvariantCulture)
            : item.IsEquiped ? "EQUIPPED"
            : item.IsUnequipStuff ? "UNEQUIP"
            : "EQUIP";
        _iconFish.SetActive(!isOwned);
        _iconTshirt.SetActive(isOwned);
    }

    private void SetSolid(bool isSolid)
    {
        foreach (var collider in _colliders)
            collider.Enabled = isSolid;
    }

    private Tween Resize(Transform thing, float scale)
    {
        // Show and Hide can follow each other within the 0.2 s, and two tweens would pull the
        // scale both ways.
        thing.KillTweens();
        return thing.TweenScale(scale, _hoverAnimationSpeed);
    }
}
