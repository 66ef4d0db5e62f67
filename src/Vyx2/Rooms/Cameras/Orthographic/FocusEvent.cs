/*
 * Carries the transform that a camera is asked to go to.
 */
namespace Vyx2.Rooms;

public delegate void FocusEvent(Transform target);
