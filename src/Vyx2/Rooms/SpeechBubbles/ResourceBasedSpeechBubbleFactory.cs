namespace Vyx2.Rooms;

/// <summary>Creates speech bubbles from templates that are part of the program.</summary>
public sealed class ResourceBasedSpeechBubbleFactory : ISpeechBubbleFactory
{
    public SceneObject Create(string id) => App.Resources.Load<SceneObject>(id).Instantiate();
}
