/*
 * Turns the computer's key and mouse events into typing, selecting and opening. Keys go to the
 * current text input, the image viewer or the selected element, depending on what is open, while
 * clicks go to the element under the screen arrow. Both ways of selecting meet in MoveFrameTo,
 * which moves the frame and sets the element that Enter opens; Select also sets the index from
 * which the arrow keys step. A change of text input goes through SetCurrentTextInput, which keeps
 * the field and its blinking cursor together.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Routines;
using Housecat.Engine.Tweening;
using Housecat.Game.Props.Computers.Keyboards;
using Housecat.Game.Props.Computers.Screens;

namespace Housecat.Game.Props.Computers;

// What keys and clicks do: typing, and choosing and opening what is on the screen.
public sealed partial class ComputerLogic
{
    // Seconds.
    private const float FrameMoveTime = 0.1f;
    private const float CursorBlinkTime = 0.5f;

    /// <summary>Metres below an icon's middle, so that the frame takes in its name.</summary>
    private const float FrameDrop = 0.015f;

    private ScreenElement[] _activeSelectableScreenElements = [];
    private ScreenElement? _selectedScreenElement;
    private ScreenTextInput? _currentTextInput;
    private Routine? cursorAnimation;
    private Tween? _frameMove;
    private int _selectedScreenFolderIndex;

    private void OnKeyPressed(string keyChar)
    {
        SetComputerWakeUp();
        OnKeyboardKeyPressed?.Invoke(keyChar);
        // The order of the cases matters: Enter goes to a text input before it may open an
        // element, and the arrows go to an open viewer before they move the selection. A key whose
        // guards all fail still reaches the IsTypable test.
        switch (keyChar)
        {
            case KeyTexts.Backspace:
                _currentTextInput?.RemoveLast();
                break;
            case KeyTexts.Enter when _currentTextInput is not null:
                _currentTextInput.RaiseEntered();
                break;
            case KeyTexts.Enter when !_imageViewer.IsOpen && !_gamePlayer.IsOpen:
                _selectedScreenElement?.DoubleClickAction();
                break;
            case KeyTexts.Left when _imageViewer.IsOpen:
                _imageViewer.MoveImageRight();
                break;
            case KeyTexts.Right when _imageViewer.IsOpen:
                _imageViewer.MoveImageLeft();
                break;
            case KeyTexts.Left or KeyTexts.Right when !IsSystemBusy:
                // Select ignores an index out of range, so Left on the first element asks for -1
                // and changes nothing.
                Select(_selectedScreenFolderIndex + (keyChar == KeyTexts.Left ? -1 : 1));
                break;
            case var _ when KeyTexts.IsTypable(keyChar):
                _currentTextInput?.Add(keyChar);
                break;
        }
    }

    private void OnKeyReleased(string keyChar) => OnKeyboardKeyReleased?.Invoke(keyChar);

    private void OnMouseClick()
    {
        SetComputerWakeUp();
        _screenArrow.HoveredElement?.ClickAction();
        // A click on nothing, or on an element that takes no frame, leaves the selection as it
        // was.
        MoveFrameTo(_screenArrow.HoveredElement);
    }

    private void OnMouseDoubleClick()
    {
        // An open window covers the icons, the only elements that take the frame.
        var isWindowOpen = _passwordPanel.IsOpen || _imageViewer.IsOpen || _gamePlayer.IsOpen;
        if (!IsSystemBusy && !IsComputerBlocked && !(isWindowOpen && _screenArrow.HoveredElement is { UseFrame: true }))
            _screenArrow.HoveredElement?.DoubleClickAction();
    }

    private void OnBackButonClicked()
    {
        // The checks are independent: one click cancels the input and closes whichever windows are
        // open, and the system is no longer busy in any case.
        _currentTextInput?.RaiseCancelled();
        if (_imageViewer.IsOpen)
            _imageViewer.CloseViewer();
        if (_gamePlayer.IsOpen)
            _gamePlayer.CloseGame();
        IsSystemBusy = false;
    }

    private void SetCurrentTextInput(ScreenTextInput? field)
    {
        // The old routine must stop before the field changes, as its loop has no end and would go
        // on blinking in the field just left. Null leaves no input, and typed keys then go
        // nowhere.
        cursorAnimation?.Stop();
        _currentTextInput?.Clear();
        _currentTextInput = field;
        if (field is not null)
            cursorAnimation = StartRoutine(BlinkCursor(field));
    }

    private static IEnumerator<Wait> BlinkCursor(ScreenTextInput field)
    {
        // Shown at once, hidden after 0.5 s, shown again after 1 s, until SetCurrentTextInput
        // stops the routine.
        for (var isShown = true; ; isShown = !isShown)
        {
            field.ShowCursor(isShown);
            yield return Wait.Seconds(CursorBlinkTime);
        }
    }

    private void ListActiveElements()
    {
        // The list is a snapshot, so a later change of IsActive counts only when this runs again.
        // It may be empty, in which case Select returns without a change.
        _activeSelectableScreenElements = Array.FindAll(_selectableScreenElements, element => element.IsActive);
        Select(0);
    }

    private void Select(int index)
    {
        if (index < 0 || index >= _activeSelectableScreenElements.Length)
            return;
        MoveFrameTo(_activeSelectableScreenElements[index]);
        _selectedScreenFolderIndex = index;
    }

    private void MoveFrameTo(ScreenElement? element)
    {
        if (element is not { UseFrame: true })
            return;
        var frame = _selectFrame.Transform;
        frame.SetParent(element.Transform.Parent);
        // A drive that is still growing or shrinking must not pass its size on.
        frame.LocalScale = Vector3.One;
        frame.SiblingIndex = 0;
        // Two moves at once would pull the frame towards different places.
        _frameMove?.Kill();
        _frameMove = frame.TweenPosition(element.Transform.Position - Vector3.Up * FrameDrop, FrameMoveTime);
        // Set without waiting for the move to end, so that Enter opens the new element even while
        // the frame is on its way.
        _selectedScreenElement = element;
    }
}
