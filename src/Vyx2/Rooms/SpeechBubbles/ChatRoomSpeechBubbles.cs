using System.Numerics;
using Engine.Drawing;
using Vyx2.Assets;
using Vyx2.Hud;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>The speech bubbles of a room, at most one for each speaker. Must be on the same object as the room viewer.</summary>
public sealed class ChatRoomSpeechBubbles : ZephraBehaviour
{
    /// <summary>Size of a face, as fractions of the figure's height.</summary>
    private const float FaceWidth = 0.4f;

    private const float FaceHeight = 0.4f;

    private const double SecondsBetweenArrangements = 0.1;

    private static readonly StaticState<ChatRoomSpeechBubbles?> Current = new(() => null);

    private readonly Dictionary<string, SpeechBubbleControllerBase> speechBubblesControllers = [];
    private readonly List<SpeechBubbleControllerBase> expired = [];
    private SpeechBubbleBuilder speechBubbleBuilder = null!;
    private double nextArrangement;
    private IsometricViewer isometricRoom = null!;

    /// <summary>The speech bubbles of the current room, or null if the player is in no room.</summary>
    public static ChatRoomSpeechBubbles? Instance => Current.Value;

    private int? OwnAvatarId => this.Get<ChatRoomController>()?.GetMyAvatarId();

    /// <summary>Prepares the placement of a further bubble, which covers nothing that anybody says.</summary>
    public SpeechBubbleStack CreateStackBesideBubbles() => CreateStack(
        speechBubblesControllers.Values.Select(controller => controller.Bubble?.BubbleBehaviour).OfType<BubbleBehaviourBase>().Select(bubble => bubble.GetArea()));

    public void Initialize(Transform speechBubbleParent, Camera camera)
    {
        Current.Value = this;
        isometricRoom = SceneObject.Get<IsometricViewer>()!;
        speechBubbleBuilder = new SpeechBubbleBuilder(new ResourceBasedSpeechBubbleFactory(), speechBubbleParent.SceneObject, camera);

        // Building and placing the first bubble takes long enough to be noticed. Done here, it happens behind the loading screen.
        var first = new TransformBubbleController(Transform, Vector3.Zero);
        first.SetupSpeechBubble(ConstructSpeechBubble("", Color.Black, Color.White));
        speechBubblesControllers[first.UniqueId] = first;
        KeepApart();
        RemoveAll();
    }

    public void DisplaySpeechBubbleOnAvatar(string text, int avatarId) => DisplaySpeechBubble(
        ConstructSpeechBubble(text, Color.Black, Color.White, isPlayers: true), new AvatarSpeechBubbleController(isometricRoom, avatarId));

    public void DisplaySpeechBubbleOnProp(string text, Color fontColor, Color bubbleColor, Vector3 offset, int propId, out float displayTime)
    {
        var bubble = ConstructSpeechBubble(text, fontColor, bubbleColor);
        displayTime = bubble.DisplayTime;
        DisplaySpeechBubble(bubble, new PropSpeechBubbleController(isometricRoom, propId, offset));
    }

    public void DisplayImageBubbleOnProp(string assetKey, Color bubbleColor, Vector3 offset, int propId, out float displayTime)
    {
        var bubble = speechBubbleBuilder.Build(SpeechBubbleType.ImageInsteadOfText);
        ((ImageBubbleBehaviour)bubble.BubbleBehaviour).LoadImage(assetKey);
        bubble.BubbleBehaviour.SetColor(bubbleColor);
        displayTime = bubble.DisplayTime = SpeechBubbleDisplayTimeConfig.Instance.DisplayTimeForImageBubbles;
        DisplaySpeechBubble(bubble, new PropSpeechBubbleController(isometricRoom, propId, offset));
    }

    public void DisplaySpeechBubbleOnTransform(string text, Color fontColor, Color bubbleColor, Vector3 offset, Transform bubbleParent) =>
        DisplaySpeechBubble(ConstructSpeechBubble(text, fontColor, bubbleColor), new TransformBubbleController(bubbleParent, offset));

    protected override void OnLateUpdate()
    {
        ForgetExpired();
        foreach (var controller in speechBubblesControllers.Values)
            controller.UpdatePosition();
        ForgetExpired();
        if (speechBubblesControllers.Count > 0 && App.Clock.Time >= nextArrangement)
            KeepApart();
    }

    /// <summary>Removes all bubbles, because the room is covered or left.</summary>
    protected override void OnDisabled() => RemoveAll();

    protected override void OnDestroyed()
    {
        RemoveAll();

        // The next room may already have replaced this instance.
        if (Current.Value == this)
            Current.Value = null;
    }

    private SpeechBubble ConstructSpeechBubble(string text, Color fontColor, Color bubbleColor, bool isPlayers = false)
    {
        var bubble = speechBubbleBuilder.Build(SpeechBubbleType.Basic);
        var balloon = (SpeechBubbleBehaviour)bubble.BubbleBehaviour;
        balloon.SetText(text, isPlayers);
        balloon.Textfield.Color = fontColor;
        balloon.SetColor(bubbleColor);
        bubble.DisplayTime = AvatarHelperUtil.CalculateDisplayTimeFromText(text.Length);
        return bubble;
    }

    private void DisplaySpeechBubble(SpeechBubble bubble, SpeechBubbleControllerBase controller)
    {
        speechBubblesControllers.GetValueOrDefault(controller.UniqueId)?.DestroyBubble();
        controller.SetupSpeechBubble(bubble);
        controller.Expired += expired.Add;
        speechBubblesControllers[controller.UniqueId] = controller;
        nextArrangement = 0;
        AudioMappingController.Instance.PlaySound(SoundConstants.Speechbubble);
    }

    private void RemoveAll()
    {
        foreach (var controller in speechBubblesControllers.Values)
            controller.DestroyBubble();
        speechBubblesControllers.Clear();
        expired.Clear();
    }

    private void KeepApart()
    {
        nextArrangement = App.Clock.Time + SecondsBetweenArrangements;

        // The player's own bubble is placed first, then the others, beginning with the speaker nearest to the camera.
        var own = OwnAvatarId;
        var bubbles = speechBubblesControllers.Values
            .Where(controller => controller.Bubble is not null)
            .Select(controller => (controller.Bubble!.BubbleBehaviour, IsOwn: controller is AvatarSpeechBubbleController { AvatarId: var speaker } && speaker == own))
            .Select(bubble => (bubble.BubbleBehaviour, bubble.IsOwn, Area: bubble.BubbleBehaviour.GetRestingArea()))
            .OrderByDescending(bubble => bubble.IsOwn).ThenBy(bubble => bubble.Area.YMin)
            .ToList();
        var stack = CreateStack([]);

        var front = int.MaxValue;
        foreach (var (bubble, _, area) in bubbles)
        {
            bubble.GiveWay(stack.Place(area, bubble.Shift));
            if (bubble.Transform.SiblingIndex > front)
                bubble.Transform.SiblingIndex = front;
            front = bubble.Transform.SiblingIndex;
        }
    }

    /// <summary>Prepares the placement of bubbles so that they cover no faces, no buttons and not the player's own name.</summary>
    private SpeechBubbleStack CreateStack(IEnumerable<Rect> others)
    {
        var ownName = OwnAvatarId is { } own ? this.Get<ChatRoomController>()!.AvatarNames.GetAvatarName(own)?.GetTextUi() : null;
        var area = SpeechBubbleConfig.Instance.GetFreeArea(speechBubbleBuilder.CanvasSize);
        return new SpeechBubbleStack(area, MainScreen.Parts.SelectMany(GetPlaceOf), [.. GetFaces(), .. GetPlaceOf(ownName), .. others]);
    }

    private IEnumerable<Rect> GetPlaceOf(Component? part)
    {
        if (part is not { SceneObject.ActiveInHierarchy: true })
            return [];

        var (place, canvas) = (((RectTransform)part.Transform).GetViewportRect(Managers.UIManager.Camera), speechBubbleBuilder.CanvasSize);
        return [new Rect(place.Min * canvas, place.Size * canvas)];
    }

    /// <summary>
    /// The faces that bubbles must not cover: those of characters and of avatars that do not walk. Avoiding walking avatars would keep the bubbles
    /// moving.
    /// </summary>
    private IEnumerable<Rect> GetFaces()
    {
        var standing = isometricRoom.Avatars.Where(avatar => avatar.NavMeshAgent is not { HasPath: true, IsStopped: false });
        var characters = isometricRoom.GetAllProps().Where(prop => prop.SceneObject.ActiveInHierarchy).Select(prop => prop.Head).OfType<Vector3>();
        return
        [
            .. standing.Select(avatar => GetFace(avatar.HeadPosition, avatar.Position)),
            .. characters.Select(head => GetFace(head, head with { Y = 0f })),
        ];
    }

    private Rect GetFace(Vector3 head, Vector3 feet)
    {
        var (top, bottom) = (speechBubbleBuilder.GetPlaceOnCanvas(head), speechBubbleBuilder.GetPlaceOnCanvas(feet));
        var size = new Vector2(FaceWidth, FaceHeight) * (top.Y - bottom.Y);
        return new Rect(top - new Vector2(size.X / 2f, size.Y), size);
    }

    /// <summary>Removes expired bubbles from the list. If the speaker already has a newer bubble, that one stays.</summary>
    private void ForgetExpired()
    {
        foreach (var controller in expired)
        {
            if (speechBubblesControllers.GetValueOrDefault(controller.UniqueId) == controller)
                speechBubblesControllers.Remove(controller.UniqueId);
        }

        expired.Clear();
    }
}
