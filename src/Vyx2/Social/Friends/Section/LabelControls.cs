/*
 * Turns the relationship data of a friend into the buttons that fit it, for one label. FriendsView
 * wires the buttons and calls Show on a refresh, or Hide when the profile is not a friend's. Show
 * also stores the open requests, whose ids the cancel, accept and reject actions then send.
 */
using Engine.UI;
using Vyx2.Account;
using Zephra.Assets;
using Zephra.Social;

namespace Vyx2.Social;

/// <summary>The buttons in another player's profile for one kind of special friendship, and the open requests to which they refer.</summary>
public sealed class LabelControls : Component
{
    /// <summary>The kind of special friendship: one of the constants in <see cref="FriendLabels"/>.</summary>
    [Authored]
    public string Label { get; private set; } = "";

    [Authored]
    public Button AddButton { get; private set; } = null!;

    [Authored]
    public Button CancelAddButton { get; private set; } = null!;

    [Authored]
    public Button AcceptButton { get; private set; } = null!;

    [Authored]
    public Button RejectButton { get; private set; } = null!;

    [Authored]
    public Button RemoveButton { get; private set; } = null!;

    [NotAuthored]
    public LabelRequest? Incoming { get; private set; }

    [NotAuthored]
    public LabelRequest? Outgoing { get; private set; }

    public Button[] Buttons => [AddButton, CancelAddButton, AcceptButton, RejectButton, RemoveButton];

    /// <summary>
    /// Accept and Reject don't count. With just an incoming request, Add, Cancel and Remove are
    /// hidden, so this is false and FriendsView closes the menu.
    /// </summary>
    public bool HasMenuEntry => AddButton.SceneObject.ActiveSelf || CancelAddButton.SceneObject.ActiveSelf || RemoveButton.SceneObject.ActiveSelf;

    [Authored]
    private SceneObject RespondContainer { get; set; } = null!;

    [Authored]
    private TemplateLocalize PendingText { get; set; } = null!;

    public void Hide()
    {
        foreach (var button in Buttons)
            button.SceneObject.SetActive(false);
        RespondContainer.SetActive(false);
    }

    public void Show(FriendLabelInfo info, Profile friend)
    {
        // The info belongs to the friend, so a connection counts when it leads to the current
        // player's id.
        var isConnected = info.HasConnection(info.ActiveOfType(Label), Current.Profile?.Id);
        var hasAsked = info.HasOutgoingConnection(info.Outgoing, Label, out var outgoing);
        var isAsked = info.HasIncomingConnection(info.Incoming, Label, out var incoming);
        (Outgoing, Incoming) = (outgoing, incoming);

        RemoveButton.SceneObject.SetActive(isConnected);
        CancelAddButton.SceneObject.SetActive(hasAsked);
        AcceptButton.SceneObject.SetActive(isAsked);
        RejectButton.SceneObject.SetActive(isAsked);
        // Asking is offered when none of the three states holds; an outgoing request, for
        // instance, leaves Cancel in its place.
        AddButton.SceneObject.SetActive(!isConnected && !hasAsked && !isAsked);
        PendingText.FormatArgs = [friend.Name ?? ""];
        RespondContainer.SetActive(isAsked);
    }
}
