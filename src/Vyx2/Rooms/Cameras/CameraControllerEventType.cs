/*
 * Separates reports of player input from requests to switch the controls.
 */
namespace Vyx2.Rooms;

public enum CameraControllerEventType
{
    Tapped = 0,
    BeganPanning = 1,
    BeganZooming = 2,
    IsPanning = 3,
    IsZooming = 4,
    MouseDown = 5,
    EnableControlsRequested = 6,
    DisableControlsRequested = 7,
}
