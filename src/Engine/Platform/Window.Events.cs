using SDL;
using static SDL.SDL3;

namespace Engine;

// What the player does to the window and in it. Positions reach the input in pixels of the drawing surface.
public sealed unsafe partial class Window
{
    private static readonly Vector2 _nowhere = new(-100000);

    private SDL_FingerID? _finger;

    private void Handle(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT or SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                _game.App.Quit();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                _game.Run(() => _game.App.Pause(true));
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED:
                _game.Run(() => _game.App.Pause(false));
                _game.Stage.Changed();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_HIDDEN or SDL_EventType.SDL_EVENT_WINDOW_OCCLUDED:
                _isHidden = true;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_SHOWN or SDL_EventType.SDL_EVENT_WINDOW_EXPOSED:
                _isHidden = false;
                _screen.Forget();
                _game.Stage.Changed();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                Resize();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_CHANGED:
                _displayRate = FindDisplayRate();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                _hasFocus = true;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                _hasFocus = false;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE:
                _game.Input.PointerGone();
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                _game.Input.PointerMove(Pixel(e.motion.x, e.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                _game.Input.PointerDown(Pixel(e.button.x, e.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                _game.Input.PointerUp(Pixel(e.button.x, e.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                var turned = new Vector2(e.wheel.x, e.wheel.y);
                _game.Input.Wheel(Pixel(e.wheel.mouse_x, e.wheel.mouse_y), turned);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                var key = KeyOf(e.key.key);
                if (key == Key.Tab && (e.key.mod & SDL_Keymod.SDL_KMOD_SHIFT) != 0)
                    key = Key.ShiftTab;
                // A held key repeats where it moves something; a held Escape would close one layer after the other.
                if (key != Key.None && (!e.key.repeat || key is Key.Tab or Key.ShiftTab or Key.Left or Key.Right or Key.Up or Key.Down or Key.PageUp or Key.PageDown))
                    _game.Input.KeyDown(key);
                break;
            case >= SDL_EventType.SDL_EVENT_FINGER_DOWN and <= SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                Touch(e.Type, e.tfinger);
                break;
        }
    }

    /// <summary>The first finger is the pointer; others are ignored until it is lifted.</summary>
    private void Touch(SDL_EventType type, in SDL_TouchFingerEvent finger)
    {
        var at = new Vector2(finger.x, finger.y) * _game.View.Pixels;
        if (type == SDL_EventType.SDL_EVENT_FINGER_DOWN && _finger == null)
        {
            _finger = finger.fingerID;
            _game.Input.PointerDown(at);
        }
        if (_finger != finger.fingerID)
            return;
        switch (type)
        {
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                _game.Input.PointerMove(at);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_UP or SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                _finger = null;
                // A touch that the system takes over presses nothing.
                _game.Input.PointerUp(type == SDL_EventType.SDL_EVENT_FINGER_UP ? at : _nowhere);
                _game.Input.PointerGone();
                break;
        }
    }

    private Vector2 Pixel(float x, float y) => new Vector2(x, y) * SDL_GetWindowPixelDensity(_window);

    private static Key KeyOf(SDL_Keycode key) => key switch
    {
        >= SDL_Keycode.SDLK_A and <= SDL_Keycode.SDLK_Z => Key.A + (int)(key - SDL_Keycode.SDLK_A),
        >= SDL_Keycode.SDLK_0 and <= SDL_Keycode.SDLK_9 => Key.D0 + (int)(key - SDL_Keycode.SDLK_0),
        >= SDL_Keycode.SDLK_KP_1 and <= SDL_Keycode.SDLK_KP_9 => Key.D1 + (int)(key - SDL_Keycode.SDLK_KP_1),
        >= SDL_Keycode.SDLK_F1 and <= SDL_Keycode.SDLK_F12 => Key.F1 + (int)(key - SDL_Keycode.SDLK_F1),
        SDL_Keycode.SDLK_KP_0 => Key.D0,
        SDL_Keycode.SDLK_ESCAPE or SDL_Keycode.SDLK_AC_BACK => Key.Escape,
        SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Key.Enter,
        SDL_Keycode.SDLK_SPACE => Key.Space,
        SDL_Keycode.SDLK_TAB => Key.Tab,
        SDL_Keycode.SDLK_BACKSPACE => Key.Backspace,
        SDL_Keycode.SDLK_LEFT => Key.Left,
        SDL_Keycode.SDLK_RIGHT => Key.Right,
        SDL_Keycode.SDLK_UP => Key.Up,
        SDL_Keycode.SDLK_DOWN => Key.Down,
        SDL_Keycode.SDLK_HOME => Key.Home,
        SDL_Keycode.SDLK_END => Key.End,
        SDL_Keycode.SDLK_PAGEUP => Key.PageUp,
        SDL_Keycode.SDLK_PAGEDOWN => Key.PageDown,
        _ => Key.None,
    };
}
