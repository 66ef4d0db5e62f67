/*
 * Follows an adult's e-mail address from the first entry to a change. Each address takes effect
 * only after ConfirmMail has answered the latest mail, so the order of sending and confirming
 * matters.
 */
using Engine.Input;

namespace Plays.Account;

public sealed class EmailPlays : AccountPlays
{
    [Fact]
    public void An_adult_gives_an_address_and_changes_it()
    {
        var anna = Town.Registered("Anna").ExpectsErrors("RegisterEmailRequest", "ChangeEmailRequest");

        Shows(OpensAccount(anna).Sees("With us since").Sees("Add an e-mail"), "account").Clicks("Add an e-mail address");
        Shows(anna.Sees("What is your e-mail"), "email-first").Types("anna@example").Presses(Key.Enter);
        // A short and a long address, to picture both. The notice shows the refused address as
        // something to click, which leads back to the field for the next try.
        foreach (var refused in new[] { "a@blocked.example", "the.long.address.of.anna@blocked.example" })
            anna.Types(refused, into: "Email").Shows("email-typed").Clicks("Send").Sees("can't send e-mails").Shows("email-blocked").Clicks(refused);
        anna.Types("anna@example.org").Presses(Key.Enter);
        Shows(anna.Sees("Confirm your e-mail address with the link in our e-mail. It opens here"), "email-sent").Clicks("OK");
        Assert.Single(Town.Backend.Mails);
        ConfirmMail("anna@example.org");

        OpensAccount(anna).Clicks("Change my e-mail address").Sees("Your e-mail address now: anna@example.org").Types("anna@example.org").Clicks("Send");
        Shows(anna.Sees("already use this e-mail address"), "email-same").Clicks("Problem").Types("new@example.org").Clicks("Send");
        anna.Sees("Confirm the change in the e-mail. It opens here").Clicks("OK");
        ConfirmMail("anna@example.org");
        OpensAccount(anna).Clicks("Change my e-mail address").Sees("Your e-mail address now: new@example.org").Clicks("Back").Sees("With us since");
    }
}
