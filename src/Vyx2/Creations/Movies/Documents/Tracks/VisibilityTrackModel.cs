/*
 * Stores whether a clip shows an element; MovieModel takes false as hidden.
 */
namespace Vyx2.Creations;

public sealed class VisibilityTrackModel : StaticTrackModel<bool>;
