/*
 * Drives creations end to end, from writing and listing pages to editing them in viewers, against
 * a backend whose Control object can grant items, lose answers or make calls fail. The constructor
 * fills process-wide services such as the injector, the event bus and Services before a test body
 * starts, and Dispose checks that the backend saw no failure the test had not asked for. A typical
 * test publishes as Anna, switches the signed-in player with Become, and reads back through
 * UgcManager, a raw request or a fresh viewer. Finish takes a task and hands back its result, so a
 * test can act between starting a save and completing it. Tests about kept work also go through
 * LocalStorageManager, which finds its copies by profile and creation type.
 */
using EndToEnd.Net;
using Engine;
using Engine.Drawing;
using Engine.Text;
using Engine.UI;
using Gallery.Pages;
using Vyx2.Account;
using Vyx2.Avatars;
using Vyx2.Creations;
using Vyx2.Quests;
using Vyx2.Rooms;
using Zephra.Account;
using Zephra.Core;
using Zephra.Creations;
using Zephra.Net;
using Zephra.Social;

namespace EndToEnd.Creations;

public sealed class CreationRoadTests : IDisposable
{
    /// <summary>
    /// The reaction and view requests need this source beside the id of the creation to say what is
    /// being loved or viewed.
    /// </summary>
    private const string Source = "profilegeneratedcontent";
    private const string Books = UGCTypeStrings.ArtBooks;

    /// <summary>
    /// ProfileId goes on naming Anna after Become has switched to another player, so tests can
    /// compare owners with it while Berta is signed in.
    /// </summary>
    private readonly SignedInPlayer anna = new("Anna");
    private readonly Warnings warnings = new();
    private readonly string berta;

    /// <summary>
    /// xUnit builds a new instance for each test case, so this runs before every one. The field
    /// initialiser has already signed Anna in by then, which SignUpAnother and the backend control
    /// rely on.
    /// </summary>
    public CreationRoadTests()
    {
        ServiceLocator.GetInstance<IInjector>().Register<IDeviceInfo>(new DeviceInfo());
        _ = new EventBus();
        Services.Instance.Add(new UgcService());
        AvatarSetup.Initialize();
        berta = anna.SignUpAnother("Berta");
        anna.Backend.Control.AllowChat(anna.ProfileId);
        anna.Backend.Control.AllowChat(berta);
    }

    /// <summary>
    /// An unexpected backend failure fails the test here even when its own assertions have passed.
    /// The check must precede the disposal of anna, because it reads her backend.
    /// </summary>
    public void Dispose()
    {
        Assert.Empty(anna.Backend.Control.UnexpectedFailures);
        anna.Dispose();
    }

    [Fact]
    public void Berta_reads_what_Anna_has_made_with_the_texts_of_the_record_until_she_deletes_it()
    {
        // A public page is refused while it holds things its owner has not been granted, so the
        // items for the sample come before WriteUgc.
        foreach (var item in (string[])["girl_top_hoodie", "girl_hair_bob", "girl_bottom_jeans", "icecream"])
            anna.Backend.Control.GrantItem(anna.ProfileId, item);
        var document = SampleCreation.Create();
        // CollectTexts also notes in the document which element each text belongs to. It therefore
        // has to run before Serialize, or PutTextsBack could not place the texts after reading.
        var texts = document.CollectTexts();
        var bytes = SerializationUtility.Serialize(document);
        // Changed after serializing, so the record and the bytes now disagree about the first
        // text. The reader has to end up with the one from the record.
        texts[0] = "######";
        var id = Finish(UgcManager.WriteUgc(1, texts, bytes, anna.ProfileId, Books, new Texture(8, 8), "Postcard", "Public", null, "jpg"))!.Id!;

        anna.Become("Berta", berta);
        var (info, data) = Finish(UgcManager.GetUgc(id, default))!;
        var read = SerializationUtility.Deserialize<UGCModel>(data!.Content!)!;
        read.PutTextsBack(data.Texts!);

        // The expected document gets the same replacement by hand, since its own first text is
        // still the one that was serialized.
        document.Elements!.OfType<UGCTextModel>().First().Text = "######";
        Assert.Equal(DocumentTests.FieldsOf(document), DocumentTests.FieldsOf(read));
        Assert.Equal(("Postcard", anna.ProfileId, anna.ProfileId), (info.Title, info.Owner, Assert.Single(info.ParticipantIds!)));
        Assert.Equal(8, Finish(UgcManager.TryGetUgcSnapshot(info, default))!.Width);
        // Berta is not the owner. The result of her attempt is ignored, and what counts is that
        // the page can still be fetched afterwards.
        Finish(Services.UgcService!.DeleteUgcAsync(berta, id, default));
        Assert.NotNull(Finish(UgcManager.GetUgc(id, default)));

        anna.Become("Anna", anna.ProfileId);
        // One page of this type has been written, which leaves 19 for the day. Berta's failed
        // deletion must not change that.
        Assert.Equal(19, Finish(Services.UgcService!.GetDailyLimitsAsync(anna.ProfileId, Books, default))!.Remaining);

        // She deletes it again if she never heard that it is gone.
        anna.Backend.Control.LoseAnswers("content");
        // The first call reports false because the answer is lost, and repeating it must report
        // success instead of complaining that the page is already gone.
        Assert.False(Finish(Services.UgcService!.DeleteUgcAsync(anna.ProfileId, id, default)));
        Assert.True(Finish(Services.UgcService!.DeleteUgcAsync(anna.ProfileId, id, default)));
        // A missing creation shows differently by route: GetUgc gives null, while GetUGCEdge
        // throws.
        Assert.Null(Finish(UgcManager.GetUgc(id, default)));
        Assert.Throws<ServiceNotFoundException>(() => Finish(UgcManager.GetUGCEdge(id, default)));
    }

    [Fact]
    public void Words_that_are_in_no_list_stay_with_their_owner_until_she_saves_them()
    {
        var bytes = SerializationUtility.Serialize(new UGCModel { Elements = [new UGCTextModel { Text = "Hello", Width = 300f }] });
        // The null stands where other tests pass the collected texts, so "Hello" exists only
        // inside the serialized document and the record knows nothing of it.
        var id = Finish(UgcManager.WriteUgc(1, null, bytes, anna.ProfileId, Books, new Texture(8, 8), "Postcard", "Public", null, "jpg")).Id!;
        Assert.Null(WordsFor("Berta", berta));

        // The owner still sees the word from the document. Her save then sends the texts along,
        // which is why Berta's next look finds "Hello" instead of null.
        Assert.Equal("Hello", WordsFor("Anna", anna.ProfileId, save: true));

        Assert.Equal("Hello", WordsFor("Berta", berta));

        // Switches the player and leaves it switched, so the order of the calls matters. A new
        // viewer each time keeps the words of an earlier load out of the result.
        string? WordsFor(string name, string profileId, bool save = false)
        {
            anna.Become(name, profileId);
            var viewer = CreationPage.AddViewer();
            Finish(viewer.Load(id, default));
            if (save)
                Finish(viewer.Save(default));
            return viewer.GetModel<UGCModel>()!.Elements!.OfType<UGCTextModel>().Single().Text;
        }
    }

    [Fact]
    public void What_was_saved_at_another_machine_stays_though_its_player_takes_over_with_older_work()
    {
        var page = SerializationUtility.Serialize(new UGCModel { Elements = [] });
        var id = Finish(UgcManager.WriteUgc(1, [], page, anna.ProfileId, Books, new Texture(8, 8), "Postcard", "Public", null, "jpg")).Id!;
        var viewer = CreationPage.AddViewer();
        Finish(viewer.Load(id, default));
        // Written straight through UgcManager, so the viewer that loaded the empty page does not
        // learn from its own save that the store has moved on.
        var newer = SerializationUtility.Serialize(new UGCModel { Elements = [new SpriteElementModel(UGCElementType.Sprite) { GraphicsKey = "sticker_sun" }] });
        Finish(UgcManager.UpdateUgc(id, 1, [], newer, anna.ProfileId, new Texture(8, 8), "Postcard", "Public", null, "jpg"));

        // Published only after the newer version is stored. The following save therefore starts
        // from outdated work and must go to a new id instead of overwriting the sticker.
        EventBus.Instance.Publish(new PresenceEvent(PresenceEventType.TAKING_OVER));
        Finish(viewer.Save(default));

        Assert.NotEqual(id, viewer.Id);
    }

    [Fact]
    public void A_page_is_shown_to_others_once_its_things_are_paid_for()
    {
        // Is on every page saved here and never granted, so a refusal can only come from the other
        // thing on the page.
        const string Free = "sticker_sun";
        UGCElementModel[] things =
        [
            new SpriteElementModel(UGCElementType.Sprite) { GraphicsKey = "sticker_snail" },
            new AvatarItemElementModel("girl_top_hoodie_preview"),
            new AvatarElementModel(null, anna.ProfileId) { Mood = { Name = "mood_sleepy" } },
        ];
        // Zip pairs by position, so both lists must keep the same order. The second pair shows
        // that the key "girl_top_hoodie_preview" is paid for with the item "girl_top_hoodie".
        foreach (var (thing, item) in things.Zip((string[])["sticker_snail", "girl_top_hoodie", "mood_sleepy"]))
        {
            Assert.NotNull(Save(thing, "Private"));
            // The same page passes as private and is refused as public until the item is granted,
            // which shows that ownership is checked when others could see it.
            Assert.Throws<ServiceException>(() => Save(thing, "Public"));

            anna.Backend.Control.GrantItem(anna.ProfileId, item);
            Assert.NotNull(Save(thing, "Public"));
        }

        // Writes a new creation on each call, so a refused attempt leaves nothing that the next
        // one could build on.
        UgcItem? Save(UGCElementModel thing, string privacy)
        {
            var document = new UGCModel { Elements = [thing, new SpriteElementModel(UGCElementType.Sprite) { GraphicsKey = Free }] };
            return Finish(UgcManager.WriteUgc(1, document.CollectTexts(), SerializationUtility.Serialize(document), anna.ProfileId, Books, null, "", privacy, null, "png"));
        }
    }

    [Fact]
    public void Lists_come_page_by_page_and_hold_only_what_each_player_may_see()
    {
        // Tuple members are evaluated from left to right, so this fixes the order of creation that
        // the newest-first lists below depend on. "secret" follows as the fifth page and is made
        // private only afterwards.
        var (first, _, _, _) = (Publish("first"), Publish("for friends", "Friends"), Publish("second"), Publish("third"));
        var secret = Publish("secret");
        TrySend(new UpdateUGCRequest(secret, anna.ProfileId, null, "Private"));
        TrySend(new CreateReactionRequest("loveit", Source, first));
        Finish(Managers.RelationshipManager.CreateFriendRequest(berta, default));
        // Five titles in pages of two give three pages. The owner's own list includes the private
        // page and the one for friends, and the recent list leaves out both.
        Assert.Equal("secret, third | second, for friends | first", Pages(page => UgcManager.GetUserUgcList(Books, page, 2, default)));
        Assert.Equal("third, second | first", Pages(page => UgcManager.GetRecentUgcList(Books, page, 2, default)));

        anna.Become("Berta", berta);
        // Anna has already loved "first", yet it stays last: an owner's love for her own page does
        // not raise it. Berta's love below moves it to the front.
        Assert.Equal("third, second | first", Pages(page => UgcManager.GetTopUgcList(TimeScope.WEEKLY, Books, page, 2, default)));
        TrySend(new CreateReactionRequest("loveit", Source, first));
        Assert.Equal("first, third | second", Pages(page => UgcManager.GetTopUgcList(TimeScope.WEEKLY, Books, page, 2, default)));
        Assert.Equal("third, second | first", Pages(page => UgcManager.GetOtherUserUgcList(anna.ProfileId, Books, page, 2, default)));
        // Anna's friend request is still unanswered, so nothing of hers counts as coming from a
        // friend yet.
        Assert.Equal("", Pages(page => UgcManager.GetMyFriendsUgcList(Books, page, 2, default)));
        Assert.Equal("", Pages(page => UgcManager.GetRecentUgcList(UGCTypeStrings.Movies, page, 2, default)));

        // Berta's relationships are refreshed first, so that her side knows of the request she
        // accepts next.
        Finish(Managers.RelationshipManager.UpdateRelationships(default));
        Finish(Managers.RelationshipManager.AcceptFriendRequest(anna.ProfileId));
        // Friendship adds "for friends" to what Berta sees, but the private page stays hidden.
        Assert.Equal("third, second | for friends, first", Pages(page => UgcManager.GetMyFriendsUgcList(Books, page, 2, default)));
        // A blank type does not empty the list: the four pages visible to Berta come back.
        Assert.Equal(["third", "second", "for friends", "first"], TrySend(new GetUGCListRequest(anna.ProfileId, " "))!.Select(entry => entry.Title));
        // Knowing the id of a private page gains Berta nothing: its details and reactors come back
        // as null, and her view is not accepted.
        Assert.Null(Finish(Services.UgcService!.GetUgcInfoFederationAsync(secret, default)));
        Assert.Null(Finish(UgcManager.GetReactorsByUgcIdEdgeList(secret, null, 5, default)));
        Assert.False(TrySend(new SetUgcViewedRequest(Source, secret)));
    }

    [Fact]
    public void Berta_views_and_loves_a_creation_and_takes_the_love_back()
    {
        var id = Publish("Postcard");
        // Sent as an update although Anna has no reaction on this page yet, and it is expected to
        // succeed all the same. It has to happen before Become, while she is signed in.
        Assert.True(TrySend(new UpdateReactionRequest("loveit", anna.ProfileId, Source, id)));
        anna.Become("Berta", berta);

        Assert.True(TrySend(new SetUgcViewedRequest(Source, id)) && TrySend(new SetUgcViewedRequest(Source, id)) && TrySend(new CreateReactionRequest("loveit", Source, id)));

        var entry = Finish(UgcManager.GetUGCEdge(id, default))!;
        // Berta's two views count as one, whereas the count of 2 for "loveit" is made up of Anna's
        // and Berta's.
        Assert.Equal((1, "Anna", "loveit", 2), (entry.Views, entry.Profile.Name, entry.Reactions[0].GetReactionType(), entry.Reactions[0].Count));
        // Pages of one reactor force the use of the cursor. The names are sorted before comparing,
        // so the test does not depend on who is listed first.
        var one = Finish(UgcManager.GetReactorsByUgcIdEdgeList(id, null, 1, default))!;
        var other = Finish(UgcManager.GetReactorsByUgcIdEdgeList(id, one.PageInfo.NextPage, 1, default))!;
        Assert.Equal(["Anna", "Berta"], one.Nodes.Concat(other.Nodes).Select(player => player.Name).Order());
        Assert.Equal((true, false), (one.PageInfo.HasNextPage, other.PageInfo.HasNextPage));

        Assert.True(TrySend(new DeleteReactionRequest(Source, id)));

        Assert.Equal([anna.ProfileId], TrySend(new GetReactorsRequest(Source, id, 1, 10))!);
        // The entry remains because of Anna's love, but Reacted speaks for the signed-in player,
        // and Berta has just withdrawn hers.
        Assert.False(Assert.Single(TrySend(new GetReactionsRequest(Source, id))!).Reacted);
        Assert.Equal("Anna", Finish(Services.UgcService!.GetUgcInfoFederationAsync(id, default))!.Owner!.Name);
    }

    [Fact]
    public void A_snapshot_is_downloaded_once_and_again_only_when_its_copy_is_damaged()
    {
        var entry = Finish(UgcManager.GetUGCEdge(Publish("Postcard"), default))!;
        var (tile, redraws) = (new UGCItemListModel(entry), 0);
        tile.ModelUpdated += () => redraws++;
        // Both loads start before either has been finished, and they must share their work: a
        // second update of the model would make redraws 2.
        Finish(Task.WhenAll(tile.LoadSnapshot(default), tile.LoadSnapshot(default)));
        Assert.Equal((8, 1), (tile.Snapshot!.Width, redraws));

        var copy = Directory.GetFiles(App.CacheFolder.PathOf("textures")).Order().First();
        // A single byte is no readable picture, so the next request can only return a width of 8
        // by fetching the snapshot anew.
        File.WriteAllBytes(copy, [1]);
        Assert.Equal(8, Finish(UgcManager.TryGetUgcSnapshot(entry, default))!.Width);

        // With the creation deleted, the picture is expected from the copy that the previous
        // request renewed on disk.
        Finish(Services.UgcService!.DeleteUgcAsync(anna.ProfileId, entry.Id!, default));
        Assert.Equal(8, Finish(UgcManager.TryGetUgcSnapshot(entry, default))!.Width);
    }

    [Fact]
    public void What_is_no_picture_gives_the_placeholder_and_is_not_kept()
    {
        var info = Finish(UgcManager.GetUgcInfo(Publish("Postcard"), default))!;

        // The first resource is the document of the page and not its snapshot, so it cannot be
        // decoded. The shared placeholder instance has to come back, hence Same and not Equal.
        Assert.Same(BuiltInPictures.Placeholder, Finish(UgcManager.GetUgcSnapshot(info.ResourceUris![0].Id, default)));
        // Not even the folder may exist, because a kept placeholder or undecodable file would be
        // served again later.
        Assert.False(Directory.Exists(App.CacheFolder.PathOf("textures")));
    }

    /// <summary>
    /// A null for asked means that no request goes out, which shows as response code -1. The third
    /// id is sent with its slash, question mark and hash escaped, so it stays one path segment and
    /// merely finds nothing (404).
    /// </summary>
    [Theory]
    [InlineData("", null)]
    [InlineData("..", null)]
    [InlineData("../x?y#z", "/content/..%2Fx%3Fy%23z")]
    public void An_id_leads_nowhere_else(string id, string? asked)
    {
        var request = new GetUGCInfoRequest(id);

        Assert.Null(TrySend(request));
        Assert.Equal(asked is null ? -1 : 404, request.GetResponseCode());
        Assert.EndsWith(asked ?? "", request.Request.Url);
    }

    [Fact]
    public void A_viewer_creates_then_updates_and_keeps_unsaved_changes_when_the_store_refuses()
    {
        var (viewer, goals) = (CreationPage.AddViewer(), new List<string>());
        viewer.IsEdited = true;
        // Bound before anything is saved, so that no progress event of the viewer is missed.
        EventBus.Instance.BindToEvent<DailyQuestClientProgressEvent>(progress => goals.Add(progress.Type));
        Finish(viewer.Load(Publish("Postcard"), default));
        var quad = Finish(viewer.CreateElement(new QuadElementModel(), default))!;
        quad.Transform.LocalPosition = new(1f, 2f, 3f);

        // The store refuses the first save with a conflict. CheckForChanges then compares anew and
        // must still find the quad unsaved, or the player's work would pass for stored.
        anna.Backend.Control.FailOnce("content", 409);
        Assert.StartsWith("Failed to update UGC - ", Assert.Throws<ServiceException>(() => Finish(viewer.Save(default))).Message);
        viewer.CheckForChanges();
        Assert.True(viewer.IsDirty);

        // Evaluated from left to right: the update of the existing page comes first, then the copy
        // under a new id.
        var (updated, copy) = (Finish(viewer.Save(default)), Finish(viewer.SaveAsNew(default)));
        Assert.NotEqual(updated.Id, copy.Id);
        Assert.Equal(["PgcV1", "snapshot"], copy.Resources!.Select(resource => resource.Type));
        // There was one refused save and two that succeeded, so counting attempts instead of
        // successes would give three entries.
        Assert.Equal(["random_daily_create_artbook", "random_daily_create_artbook"], goals);

        Finish(viewer.Load(updated.Id!, default));
        viewer.CheckForChanges();
        // The quad was moved through its transform to (1, 2, 3), so a Y of 2 shows that the save
        // took the position over into the model.
        Assert.Equal((false, 2f), (viewer.IsDirty, Assert.Single(viewer.GetModel<UGCModel>()!.Elements!).Position.Y));
    }

    /// <summary>Adds an element to a page, loses the answer when it is saved, and loads what was kept, as the next run of the game does.</summary>
    private UGCViewer TakeUpAfterALostAnswer(UGCViewer viewer)
    {
        Finish(viewer.CreateElement(new QuadElementModel(), default));
        // Saving is raised before the request has failed, so a local copy exists even though Save
        // throws below.
        viewer.Saving += () => viewer.SaveLocally(Books);
        anna.Backend.Control.LoseAnswers("content");
        Assert.Throws<ServiceUnreachableException>(() => Finish(viewer.Save(default)));

        var next = CreationPage.AddViewer();
        // Looks the copy up by the profile of the current session and the type, the same pair
        // under which it was kept, so the session must not change in between.
        Finish(next.LoadLocal(Managers.LocalStorageManager.LoadByProfile(DataModels.Get<UserSession>().Id, Books)!, default));
        return next;
    }

    [Fact]
    public void A_page_whose_answer_is_lost_is_stored_once_also_by_the_next_run_of_the_game()
    {
        var viewer = CreationPage.AddViewer();
        viewer.Title = "Postcard";
        Finish(viewer.SetModel(new UGCModel(), default));
        var next = TakeUpAfterALostAnswer(viewer);
        // The reopened page counts as unsaved, because the viewer never heard whether its first
        // save arrived.
        Assert.Equal((true, "Postcard"), (next.IsDirty, next.Title));
        Finish(next.CreateElement(new QuadElementModel(), default));
        var saved = Finish(next.Save(default));
        next.CheckForChanges();

        Assert.False(next.IsDirty);
        // A second entry here would mean that the repeated save created another page instead of
        // recognising the one from the lost attempt.
        Assert.Equal("Postcard", Pages(page => UgcManager.GetUserUgcList(saved.Type, page, 5, default)));
        Finish(viewer.Load(saved.Id!, default));
        // One element comes from the attempt with the lost answer and one was added after
        // reopening. Both must be in the single stored page.
        Assert.Equal(2, viewer.GetModel<UGCModel>()!.Elements!.Count);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Kept_changes_become_a_new_page_only_if_the_stored_one_was_changed_elsewhere(bool isChangedElsewhere)
    {
        var (viewer, id) = (CreationPage.AddViewer(), Publish("Postcard"));
        Finish(viewer.Load(id, default));
        var next = TakeUpAfterALostAnswer(viewer);
        // Without this step the store holds at most what the lost save itself sent, which must not
        // be mistaken for somebody else's change.
        if (isChangedElsewhere)
        {
            var elsewhere = CreationPage.AddViewer();
            Finish(elsewhere.Load(id, default));
            Finish(elsewhere.CreateElement(new QuadElementModel(), default));
            Finish(elsewhere.Save(default));
        }

        Finish(next.CreateElement(new QuadElementModel(), default));
        var saved = Finish(next.Save(default)).Id;

        // True expects a new id because saving in place would overwrite the other viewer's
        // element; false expects the old one.
        Assert.Equal(isChangedElsewhere, saved != id);
        // A further save stays with the page the previous one settled on, so a conflict produces
        // one new page and not one per save.
        Assert.Equal(saved, Finish(next.Save(default)).Id);
    }

    [Theory]
    [InlineData(null, "Postcard")]
    [InlineData("Letter", "Letter")]
    public void A_kept_page_follows_what_was_changed_in_the_studio_since_but_not_where_its_maker_has_chosen_anew(string? typed, string title)
    {
        var (viewer, id) = (CreationPage.AddViewer(), Publish("Diary", PrivacyStatusStrings.Private));
        Finish(viewer.Load(id, default));
        // With null the kept title equals the stored "Diary" and so counts as untouched; with
        // "Letter" it is the maker's own choice.
        viewer.Title = typed ?? viewer.Title;
        // Has to come before the next change of title and privacy, so that the copy is older than
        // what is then stored.
        var kept = viewer.SaveLocally(Books);
        (viewer.Title, viewer.Privacy) = ("Postcard", PrivacyStatusStrings.Public);
        Finish(viewer.Save(default));

        var next = CreationPage.AddViewer();
        Finish(next.LoadLocal(kept, default));

        // The untouched title follows the store to "Postcard" while "Letter" stays. The privacy
        // was not changed in the copy in either case, so it becomes public in both.
        Assert.Equal((title, PrivacyStatusStrings.Public, true), (next.Title, next.Privacy, next.IsAsReopened));
    }

    [Fact]
    public void What_was_kept_before_its_maker_took_her_password_out_of_it_opens_without_that()
    {
        // The login is set before the texts are kept and opened, because its password is what they
        // are searched for.
        anna.Session.Login = new Login { Password = "otter42" };
        var viewer = CreationPage.AddViewer();
        Finish(viewer.SetModel(new UGCModel { Elements = [new UGCTextModel { Text = "I am Otter42!", Width = 300f }, new UGCTextModel { Text = "Hello", Width = 300f }] }, default));

        var next = CreationPage.AddViewer();
        Finish(next.LoadLocal(viewer.SaveLocally(Books), default));

        // "Otter42" differs from the password in case and is still replaced. The result is three
        // hashes for seven characters, so it does not reveal the length, and the text beside it is
        // unchanged.
        Assert.Equal("I am ###! Hello", string.Join(' ', next.GetModel<UGCModel>()!.CollectTexts()));
    }

    [Fact]
    public void Kept_changes_to_a_page_that_was_deleted_meanwhile_open_as_they_were_and_that_is_no_fault()
    {
        var (viewer, id) = (CreationPage.AddViewer(), Publish("Postcard"));
        Finish(viewer.Load(id, default));
        Finish(viewer.CreateElement(new QuadElementModel(), default));
        var kept = viewer.SaveLocally(Books);
        // Deleted by a plain request, so neither the viewer nor the kept copy is told about it.
        Assert.True(TrySend(new DeleteUgcRequest(anna.ProfileId, id)));

        var next = CreationPage.AddViewer();
        Finish(next.LoadLocal(kept, default));

        Assert.Equal(("Postcard", true, 1), (next.Title, next.IsDirty, next.GetModel<UGCModel>()!.Elements!.Count));
        // The failed lookup of the stored page is an expected outcome of opening old work and must
        // not be logged as an error.
        Assert.Empty(anna.Log.Errors);
    }

    [Fact]
    public void A_page_that_is_sent_again_is_stored_as_confirmed_although_its_screen_closes_at_once()
    {
        var viewer = CreationPage.AddViewer();
        Finish(viewer.SetModel(new UGCModel(), default));
        Finish(viewer.CreateElement(new QuadElementModel(), default));
        anna.Backend.Control.LoseAnswers("content");
        Assert.Throws<ServiceUnreachableException>(() => Finish(viewer.Save(default)));

        (viewer.Title, viewer.Privacy) = ("Diary", PrivacyStatusStrings.Private);
        // The task is held and not finished, so everything down to the last Destroy happens while
        // the save is under way. Save must already have taken title, privacy, elements and picture
        // by the time it returns the task.
        var saving = viewer.Save(default);
        (viewer.Title, viewer.Privacy) = ("", PrivacyStatusStrings.Public);
        viewer.GetModel<UGCModel>()!.Elements!.Clear();
        viewer.SnapshotCamera!.Destroy();
        viewer.Destroy();
        var saved = Finish(saving);

        var stored = Finish(UgcManager.GetUgcInfo(saved.Id!, default))!;
        // The lost first attempt had neither this title nor this privacy, so repeating it has to
        // store the values as they were when the second save began.
        Assert.Equal(("Diary", PrivacyStatusStrings.Private), (stored.Title, stored.PrivacyStatus));
        Assert.Equal(["PgcV1", "snapshot"], saved.Resources!.Select(resource => resource.Type));
        var next = CreationPage.AddViewer();
        Finish(next.Load(saved.Id!, default));
        Assert.Single(next.GetModel<UGCModel>()!.Elements!);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Changes_to_a_page_that_was_meanwhile_deleted_or_entered_in_a_competition_become_a_new_page(bool isDeleted)
    {
        // Brings the backend to a time with a competition for this type, which the second case
        // needs to have one to enter.
        anna.Backend.Control.AdvanceToCompetitionOf(Books);
        var (viewer, id) = (CreationPage.AddViewer(), Publish("Postcard"));
        Finish(viewer.Load(id, default));
        Finish(viewer.CreateElement(new QuadElementModel(), default));
        if (isDeleted)
            Assert.True(TrySend(new DeleteUgcRequest(anna.ProfileId, id)));
        else
            Assert.NotNull(TrySend(new SubmitEntryToCompetitionRequest(TrySend(new GetActiveCompetitionsRequest())!.First(open => open.AcceptedTypes!.Contains(Books)).CompetitionId!, id, Books)));

        // The first save reports that the page can no longer be changed, and only the next one
        // writes the work as a new page, so the player is told before a copy appears.
        Assert.Throws<NotChangeableException>(() => Finish(viewer.Save(default)));
        Finish(viewer.Save(default));

        // After a deletion only the new page is left. A page entered in a competition stays beside
        // it, which gives two of the same title.
        Assert.Equal(isDeleted ? "Postcard" : "Postcard, Postcard", Pages(page => UgcManager.GetUserUgcList(Books, page, 5, default)));
    }

    [Fact]
    public void A_page_that_has_not_got_its_first_elements_yet_is_no_unsaved_work()
    {
        var viewer = CreationPage.AddViewer();
        var editor = viewer.SceneObject.AddComponent<PlainEditor>();
        Finish(viewer.SetModel(new UGCModel(), default));
        // The page differs from nothing stored, but it is still empty, and keeping it would later
        // offer the player work that she never did.
        editor.KeepPurchase();
        Assert.Null(Kept());

        // Makes the present state the one to compare with, so the quad added next is recognised as
        // a change worth keeping.
        viewer.RememberAsStored();
        Finish(viewer.CreateElement(new QuadElementModel(), default));
        editor.KeepPurchase();
        Assert.NotNull(Kept());

        byte[]? Kept() => Managers.LocalStorageManager.LoadByProfile(anna.ProfileId, viewer.GetUgcType());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_save_that_ends_after_its_editor_has_closed_deletes_only_what_it_has_sent(bool beginsAnother)
    {
        var viewer = CreationPage.AddViewer();
        var editor = viewer.SceneObject.AddComponent<PlainEditor>();
        Finish(viewer.SetModel(new UGCModel(), default));

        // The save needs three attempts, so that it cannot end within the frame in which the editor closes.
        anna.Backend.Control.FailOnce("content");
        // Two failures are queued and the third attempt succeeds, which keeps the save running
        // across the frame below.
        anna.Backend.Control.FailOnce("content");
        var saving = viewer.Save(default);
        Assert.NotNull(Kept());

        editor.Destroy();
        RunFrames(1);
        Assert.False(saving.IsCompleted);
        // Stands for new work kept under the same profile and type while the old save is still
        // running.
        if (beginsAnother)
            Managers.LocalStorageManager.SaveForProfile([1, 2, 3], viewer.GetUgcType(), anna.ProfileId);
        Finish(saving);

        // The finished save clears the copy that it sent itself. If the bytes have been replaced
        // by 1, 2, 3 in the meantime, it must leave them alone.
        Assert.Equal(beginsAnother ? [1, 2, 3] : null, Kept());

        byte[]? Kept() => Managers.LocalStorageManager.LoadByProfile(anna.ProfileId, viewer.GetUgcType());
    }

    [Fact]
    public void A_guest_whose_shelf_is_full_learns_so()
    {
        var cleo = anna.SignUpAnother("Cleo");
        // The pages are put into the backend directly, without going through the client. With 500
        // in place the next one is refused.
        for (var work = 0; work < 500; work++)
            anna.Backend.Control.AddCreation(cleo, Books, "Old", [1]);

        anna.Become("Cleo", cleo);
        Assert.Throws<StoreFullException>(() => Finish(UgcManager.WriteUgc(1, [], [1], cleo, Books, new Texture(8, 8), "New", "Private", null, "jpg")));
    }

    [Fact]
    public void A_status_is_counted_as_it_is_typed_and_read_by_Berta()
    {
        var field = new SceneObject("status", rect: true).AddComponent<InputField>();
        var counted = field.SceneObject.AddComponent<InputWithCounter>();
        counted.InputField = field;
        counted.ChatFeedCounter = new SceneObject("counter", rect: true).AddComponent<TextGraphic>();
        counted.InputTextLimit = 150;
        // Called only after the field, the counter and the limit are assigned, since these are
        // what it has to connect.
        counted.Setup();
        var viewer = field.SceneObject.AddComponent<WAYDViewer>();
        var look = new PgcUploadingResource(AvatarModelHelper.SerializeModelRaw(new VyxAvatarModel()), "", "rawData");
        var avatar = Finish(Services.UgcService!.CreateAvatarSnapshotAsync(anna.ProfileId, UgcManager.UGCTypeAvatar, [look], default))!;
        // The profile is filled from the backend's answer, because the id of the saved status is
        // read from its attributes further down.
        MyProfile.Instance.SetUserData(new VYX2ProfileAttributes(TrySend(new SetProfileAttributesRequest(anna.ProfileId, avatar.Id!))!));

        anna.Backend.Control.AllowChat(anna.ProfileId);
        viewer.CreateNew();
        field.Text = "Hello";
        // Saving a status takes two steps, storing the creation and entering its id in the
        // profile. The failure hits the second.
        anna.Backend.Control.Fail("attributes");
        Assert.Throws<ServiceException>(() => Finish(viewer.SaveAsNew(default)));
        var id = Finish(viewer.SaveAsNew(default)).Id!;
        // Two saves were attempted, yet one status exists, so the failed attempt may not leave a
        // creation behind.
        Assert.Single(anna.Backend.Control.CreationsOf(anna.ProfileId), creation => creation.Type == UGCTypeStrings.WAYD);
        // "Hello" has five characters of the 150 allowed, and the profile now points to the new
        // status.
        Assert.Equal(("5/150", id), (counted.ChatFeedCounter.Text, MyProfile.Instance.Attributes!.WAYD));

        anna.Become("Berta", berta);
        field.Text = "";
        Finish(viewer.Load(id, default));
        // Loading the same status again must replace the text and not append to it.
        Finish(viewer.Load(id, default));
        Assert.Equal("Hello", field.Text);

        field.Text = "Still typing";
        // What is typed after loading has to reach the model as well, or the next save would send
        // the old words.
        Assert.Equal("Still typing", ((WAYDTextElementModel)viewer.GetModel<UGCModel>()!.Elements![0]).Text);
        warnings.AssertNone();
    }

    [Fact]
    public void What_was_not_shown_to_others_because_of_its_words_says_so_and_still_counts_as_private()
    {
        var (viewer, id) = (CreationPage.AddViewer(), Publish("Postcard", "Private"));
        Finish(viewer.Load(id, default));
        // These words are acceptable on a private page but not on a public one, so the same
        // element serves both halves of the test.
        Finish(viewer.CreateElement(new UGCTextModel { Text = "You are an idiot", Width = 300f }, default));

        viewer.Privacy = "Public";
        Assert.Throws<WordsRefusedException>(() => Finish(viewer.Save(default)));
        // Privacy holds what the player asked for, StoredPrivacy what the store last accepted.
        // After the refusal the two differ.
        Assert.Equal("Private", viewer.StoredPrivacy);

        viewer.Privacy = "Private";
        Finish(viewer.Save(default));
    }

    private static T? TrySend<T>(ServiceBaseRequest<T> request) => Finish(request.TrySend(CancellationToken.None));

    /// <summary>
    /// Follows the cursors to the end and shows where each page breaks: titles are joined by commas
    /// and pages by a bar, as in "third, second | first". Without entries the result is an empty
    /// text.
    /// </summary>
    private static string Pages(Func<string?, Task<EntriesUGCGraphData>> ask, string? cursor = null)
    {
        var page = Finish(ask(cursor))!;
        return string.Join(", ", page.Entries.Select(entry => entry.Title)) + (page.NextPage is null ? "" : " | " + Pages(ask, page.NextPage));
    }

    /// <summary>
    /// Writes an empty page for Anna, so it belongs before any switch to another player. It passes
    /// no texts, since there are none.
    /// </summary>
    private string Publish(string title, string privacy = "Public") => Finish(UgcManager.WriteUgc(
        1, null, SerializationUtility.Serialize(new UGCModel()), anna.ProfileId, Books, new Texture(8, 8), title, privacy, null, "png"))!.Id!;

    /// <summary>
    /// Adds nothing to its base but autosave, which lets the tests watch when local copies are kept
    /// and deleted.
    /// </summary>
    private sealed class PlainEditor : UGCEditor
    {
        protected override void OnAwake()
        {
            base.OnAwake();
            EnableAutoSave();
        }
    }
}
