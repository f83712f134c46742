/*
 * Calls CertificateValidator directly, without a connection, with certificates made for the
 * purpose. Without pins the verdict depends on the reported errors, the chain and two allowances;
 * with pins it depends on whether the certificate is one of them. The last test covers the other
 * direction, where the client picks a certificate of its own to show to a server.
 */
using System.Net.Security;
using System.Security.Cryptography.X509Certificates;
using Services;
using zyv.core.networking;

namespace Tests;

public sealed class CertificateValidatorTests : StageTest
{
    private const SslPolicyErrors ChainErrors = SslPolicyErrors.RemoteCertificateChainErrors;

    /// <summary>
    /// The test certificates are self-signed, so with a chain error that flaw needs its allowance,
    /// and an expired one needs both. A name mismatch is refused whatever is allowed, and with no
    /// error reported even an expired certificate passes.
    /// </summary>
    [TestCase(false, true, false, ChainErrors, true)]
    [TestCase(false, false, true, ChainErrors, false)]
    [TestCase(true, true, true, ChainErrors, true)]
    [TestCase(true, true, false, ChainErrors, false)]
    [TestCase(true, false, true, ChainErrors, false)]
    [TestCase(false, true, true, ChainErrors | SslPolicyErrors.RemoteCertificateNameMismatch, false)]
    [TestCase(true, false, false, SslPolicyErrors.None, true)]
    public void Without_pins_each_flaw_needs_its_allowance(bool isExpired, bool allowSelfSigned, bool allowExpired, SslPolicyErrors errors, bool isAccepted)
    {
        using var certificate = TestCertificate.Make(isExpired: isExpired);
        using var chain = ChainOf(certificate);
        var validator = new CertificateValidator(null, allowSelfSigned, allowExpired);

        Assert.That(validator.ValidateRemoteCertificate(this, certificate, chain, errors), Is.EqualTo(isAccepted));
        // A chain error without a chain to look into is refused in each of the cases.
        Assert.That(validator.ValidateRemoteCertificate(this, certificate, null, ChainErrors), Is.False);
    }

    [Test]
    public void Only_a_pinned_certificate_is_good_and_never_one_that_looks_like_it()
    {
        using var pinned = TestCertificate.Make(isExpired: true);
        using var reread = X509CertificateLoader.LoadCertificate(pinned.RawData);
        // Equals compares only issuer and serial number, so a forged certificate can equal the
        // pinned one. The validator has to tell them apart by more than that.
        using var forged = TestCertificate.Forge(pinned);
        var validator = new CertificateValidator([TestCertificate.Make(), pinned], allowSelfSigned: true, allowExpired: true);

        Assert.That(forged, Is.EqualTo(pinned));
        // A pin outweighs a wrong name and an expired date, and a copy read from the same bytes
        // counts as the pinned certificate.
        Assert.That(Accepts(reread, SslPolicyErrors.RemoteCertificateNameMismatch));
        Assert.That(Accepts(forged, SslPolicyErrors.None), Is.False);
        Assert.That(Accepts(null, SslPolicyErrors.RemoteCertificateNotAvailable), Is.False);

        bool Accepts(X509Certificate? certificate, SslPolicyErrors errors) => validator.ValidateRemoteCertificate(this, certificate, null, errors);
    }

    /// <summary>
    /// Null means that there are no pins to check, but an empty list is refused at construction.
    /// </summary>
    [Test]
    public void No_pins_at_all_are_a_mistake() =>
        Assert.That(() => new CertificateValidator([], false, false), Throws.InvalidOperationException);

    [TestCase("CN=b", "CN=b")]
    [TestCase("CN=c", "CN=a")]
    [TestCase(null, "CN=a")]
    public void A_server_that_asks_gets_a_certificate_from_an_issuer_it_accepts_or_else_the_first(string? accepted, string expected)
    {
        X509CertificateCollection ours = [TestCertificate.Make("a"), TestCertificate.Make("b")];
        var validator = new CertificateValidator(null, false, false);
        string[] issuers = accepted is null ? [] : [accepted];

        Assert.That(validator.SelectLocalCertificate(this, "server", ours, null, issuers).Subject, Is.EqualTo(expected));
        // With no certificates of its own the client sends none, whatever the server accepts.
        Assert.That(validator.SelectLocalCertificate(this, "server", [], null, issuers), Is.Null);
    }

    private static X509Chain ChainOf(X509Certificate2 certificate)
    {
        // No revocation check, so that building the chain asks no server. Build must fail here,
        // because it fills the chain with the flaws that the validator reads. The caller disposes
        // of the chain.
        var chain = new X509Chain { ChainPolicy = { RevocationMode = X509RevocationMode.NoCheck } };
        Assert.That(chain.Build(certificate), Is.False);
        return chain;
    }
}
