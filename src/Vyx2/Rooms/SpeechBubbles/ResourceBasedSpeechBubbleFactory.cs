namespace Vyx2.Rooms;

/// <summary>Makes bubbles of the templates that come with the program.</summary>
public sealed class ResourceBasedSpeechBubbleFactory : ISpeechBubbleFactory
{
    public SceneObject Create(string id) => App.Resources.Load<SceneObject>(id).Instantiate();
}
