/*
 * Lays a folder's pictures side by side, one step apart, and slides their container to bring the
 * current one into view. OpenViewer fills the slots and returns to the first picture; the arrow
 * buttons then go through GoTo, which keeps the index in range, starts the slide and blocks an
 * arrow at its end of the strip. CloseViewer empties the slots by showing an empty list.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;

namespace Housecat.Game.Props.Computers.Screens;

/// <summary>Shows a folder's pictures on a strip that slides sideways.</summary>
public sealed class ScreenImageViewer : ScreenWindow
{
    /// <summary>Seconds.</summary>
    private const float SlideTime = 0.3f;

    private const float BlockedAlpha = 0.2f;

    internal Image _leftArrow;
    internal Image _rightArrow;
    internal ImageViewerSwitchButton _leftArrowButton;
    internal ImageViewerSwitchButton _rightArrowButton;
    internal Transform _imageContainer;
    internal Label _contentNameText;

    /// <summary>The first place on the strip. Its first child shows the picture.</summary>
    internal Transform _imagePoint;

    /// <summary>From one place to the next.</summary>
    internal float _moveStep;

    /// <summary>
    /// Grows to the largest folder shown and doesn't shrink; spare slots are hidden and used again.
    /// Slot 0 is _imagePoint itself.
    /// </summary>
    private readonly List<Transform> _slots = [];
    private int _imageCount;
    private Tween? _slide;

    [Uncalled]
    public event Action? OnImageViewerOpen;

    [Uncalled]
    public event Action? OnImageViewerClose;

    public int CurrentImageIndex { get; private set; }

    public void OpenViewer(IReadOnlyList<Sprite> pictures, string folderName)
    {
        _contentNameText.Text = folderName;
        ShowPictures(pictures);
        OnImageViewerOpen?.Invoke();
        SetOpen(true);
    }

    public void CloseViewer()
    {
        ShowPictures([]);
        OnImageViewerClose?.Invoke();
        SetOpen(false);
    }

    /// <summary>One picture back.</summary>
    public void MoveImageRight() => GoTo(CurrentImageIndex - 1);

    /// <summary>One picture on.</summary>
    public void MoveImageLeft() => GoTo(CurrentImageIndex + 1);

    protected override void OnEnable()
    {
        // The methods are named for the way the strip moves: the left arrow steps back, which
        // slides the pictures to the right.
        _leftArrowButton.OnClick += MoveImageRight;
        _rightArrowButton.OnClick += MoveImageLeft;
    }

    protected override void OnDisable()
    {
        _leftArrowButton.OnClick -= MoveImageRight;
        _rightArrowButton.OnClick -= MoveImageLeft;
    }

    protected override void OnStart() => CloseViewer();

    private void ShowPictures(IReadOnlyList<Sprite> pictures)
    {
        while (_slots.Count < pictures.Count)
            _slots.Add(_slots.Count == 0 ? _imagePoint : NewSlot(_slots.Count));
        // Goes over the spare slots, too, so that they are hidden and lose their old sprite. After
        // a folder of five, one of two clears slots 2 to 4.
        foreach (var (i, slot) in _slots.Index())
        {
            slot.SceneObject.SetActive(i < pictures.Count);
            slot.Children[0].SceneObject.Require<Image>().Sprite = pictures.ElementAtOrDefault(i);
        }
        // Set before GoTo, which limits the index and blocks the arrows by this count.
        _imageCount = pictures.Count;
        GoTo(0);
    }

    private Transform NewSlot(int index)
    {
        var slot = _imagePoint.SceneObject.Clone().Transform;
        slot.SetParent(_imagePoint.Parent, keepWorldPose: false);
        slot.LocalPosition = _imagePoint.LocalPosition + Vector3.Right * index * _moveStep;
        return slot;
    }

    private void GoTo(int index)
    {
        // With no pictures the upper bound would be -1 without the Max, and Math.Clamp throws when
        // the upper bound is below the lower.
        index = CurrentImageIndex = Math.Clamp(index, 0, Math.Max(0, _imageCount - 1));
        // A slide still running would go on pulling the container towards its old goal.
        _slide?.Kill();
        // Index 2 moves the container two steps to the left, to make up for slot 2 standing two
        // steps to the right.
        _slide = _imageContainer.TweenLocalX(-index * _moveStep, SlideTime);
        Block(_leftArrow, _leftArrowButton, index == 0);
        Block(_rightArrow, _rightArrowButton, index > 0 && index == _imageCount - 1);
    }

    /// <summary>
    /// The alpha only shows the state; IsBlocked is what makes the button ignore clicks.
    /// </summary>
    private static void Block(Image arrow, ImageViewerSwitchButton button, bool isBlocked) =>
        (arrow.Alpha, button.IsBlocked) = (isBlocked ? BlockedAlpha : 1f, isBlocked);
}
