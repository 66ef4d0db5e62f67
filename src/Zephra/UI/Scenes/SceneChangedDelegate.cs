/*
 * Receives the description of the scene that was loaded or unloaded.
 */
namespace Zephra.UI;

public delegate void SceneChangedDelegate(SceneContextData context);
