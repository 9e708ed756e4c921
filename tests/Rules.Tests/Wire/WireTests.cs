/*
 * Holds the JSON layer to its contract: which keys are written, what reading forgives, and what it
 * rejects. Reflection finds the record classes in the assembly of Json, so a new record is tested
 * without being listed here. For each one Filled builds an instance, WriteWhole turns it into
 * text, and Reread must bring the same text back. The remaining tests pin exact texts, damaged or
 * oversized input, casts of loosely typed values, and the digests used to check an announced seed.
 */
using System.Collections;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Vell.Rules.Tests;

public class WireTests
{
    /// <summary>Every public class of Rules that can be made empty and filled from outside.</summary>
    static readonly Dictionary<string, Type> Records = typeof(Json).Assembly.GetExportedTypes()
        .Where(type => type is { IsClass: true, IsAbstract: false } && type.GetConstructor([]) is not null && Members(type).Any())
        .ToDictionary(type => type.FullName!, type =>
            type.IsGenericTypeDefinition ? type.MakeGenericType([.. type.GetGenericArguments().Select(_ => typeof(List<int>))]) : type);

    /// <summary>
    /// Names are handed over instead of types, so a failing case shows which record broke; the test
    /// looks the type up again in Records.
    /// </summary>
    public static TheoryData<string> RecordNames => [.. Records.Keys];

    /// <summary>
    /// Write camel-cases names and dictionary keys and leaves nulls out, while WriteWhole keeps
    /// declared names and nulls, as "Ip":null shows. Zeros and false stay in both forms.
    /// </summary>
    public static TheoryData<string, string> WireForms => new() {
        { """{"sn":1,"key":"device","ts":5}""", Json.Write(new OauthInfo { Sn = SN.GuestAndroid, Key = "device", Ts = 5 }) },
        { """{"deletionTime":0,"message":"ş+<","type":[5]}""", Json.Write(new DeleteAccountDto { Message = "ş+<", Type = [DeleteAccountReasonType.Other] }) },
        { """{"abc":1,"adId":2}""", Json.Write(new Dictionary<string, int> { ["ABC"] = 1, ["ADId"] = 2 }) },
        { """{"success":false}""", Json.Write(Looped()) },
        { """{"userId":"u"}""", Json.Write(new { UserId = "u" }) },
        { """{"c":106,"o":null}""", Json.WriteWhole(new ErrorInfo { ErrorMessageCode = ErrorMessageCode.KickedFromRoom }) },
        { """{"c":101,"o":{"a":1,"n":9223372036854775807}}""", Json.WriteWhole(Refusal(new() { AvailableChip = 1, NeedChip = long.MaxValue })) },
        { """{"l":1,"c":0,"x":0,"e":0}""", Json.WriteWhole(new LevelInfo()) },
        { """{"Connections":0,"Ip":null,"Url":"u"}""", Json.WriteWhole(new ServerForClient { Url = "u" }) },
        { "null", Json.Write(null) },
    };

    [Theory, MemberData(nameof(RecordNames))]
    public void A_record_travels_whole_under_its_keys(string name)
    {
        var type = Records[name];
        var record = Filled(type, 0);
        var wire = Json.WriteWhole(record);
        var members = JsonNode.Parse(wire)!.AsObject();

        // Compares sorted key names, so a member that is not written, or a key without a settable
        // member, fails here before the round trips.
        Assert.Equal(Members(type).Select(Key).Order(), members.Select(member => member.Key).Order());
        Assert.Equal(wire, Reread(wire, type));
        // The shorter form leaves nulls out, so reading it must still restore the same record.
        Assert.Equal(wire, Reread(Json.Write(record), type));
        // Keys must be found whatever their case, so two keys of one record may not differ by case
        // alone. The clone is needed because a JsonNode can have only one parent.
        Assert.Equal(wire, Reread(Text(members.Select(member => (member.Key.ToUpperInvariant(), member.Value?.DeepClone()))), type));

        // Reference members declared as not nullable. A null sent for one of these must leave the
        // default in place, or callers relying on the declaration would meet a null.
        var mayNotBeNull = Members(type)
            .Where(member => !member.PropertyType.IsValueType && new NullabilityInfoContext().Create(member).WriteState == NullabilityState.NotNull);
        var defaults = Json.WriteWhole(Activator.CreateInstance(type));
        Assert.Equal(defaults, Reread("""{"nobody knows this":[1]}""", type));
        Assert.Equal(defaults, Reread(Text(mayNotBeNull.Select(member => (Key(member), (JsonNode?)null))), type));
    }

    [Theory, MemberData(nameof(WireForms))]
    public void The_wire_form_is_exact(string expected, string written) => Assert.Equal(expected, written);

    [Fact]
    public void A_table_is_posted_with_all_that_follows_from_its_stake_and_access()
    {
        var table = new RoomInfo { Stake = [5, 10], IsPrivate = true, AccessType = RoomAccessType.Vip };
        var room = JsonNode.Parse(Json.Write(new ReportForm { Room = table }))!["room"]!;
        // Both blinds come from the two entries of Stake, and the buy-in limits that were not set
        // are still sent as 0.
        Assert.Equal((5, 10, 0, 0), ((int)room["smallBlind"]!, (int)room["bigBlind"]!, (int)room["minBuy"]!, (int)room["maxBuy"]!));
        Assert.Equal((true, false, false), ((bool)room["isVip"]!, (bool)room["isSecure"]!, (bool)room["isTournament"]!));
    }

    [Fact]
    public void Reading_is_tolerant()
    {
        // One text with many oddities: the long name Gold is not a key and is passed over, C
        // matches c, "12" and 3.0 become whole numbers, 42 becomes text, a null leaves the default
        // level 1, and the trailing comma is allowed.
        var player = Json.Read<CurrentUserInfo>("""{"Gold":7,"C":"12","fc":3.0,"i":42,"l":null,}""")!;
        Assert.Equal((0L, 12L, 3, "42", 1), (player.Gold, player.Chip, player.FriendsCount, player.UserId, player.LevelInfo.Level));
        // A number without a check for a defined name is accepted, so an unfamiliar mode does not
        // spoil the whole message.
        Assert.Equal((PokerMode)15, Json.Read<PokerMode>("15"));
        Assert.Equal([PokerMode.Any, PokerMode.Trio], Json.Read<TokenResponse>("""{"dealers":{"-1":[],"trio":[]}}""")!.Dealers!.Keys);
        Assert.Equal(0, Json.Read<long>("null"));
        Assert.Null(Json.Read<ErrorInfo>(""));
    }

    /// <summary>
    /// Each text fails in its own way. 4294967297 is 2^32 + 1 and would turn into 1 if it were cut
    /// to an int, so it must be refused and not wrapped; 1e40 is likewise beyond a long.
    /// </summary>
    [Theory]
    [InlineData("x")]
    [InlineData("""{"c":1""")]
    [InlineData("[1]")]
    [InlineData("""{"c":"many"}""")]
    [InlineData("""{"c":true}""")]
    [InlineData("""{"c":1e40}""")]
    [InlineData("""{"fc":4294967297}""")]
    [InlineData("""{"n":{}}""")]
    public void Damaged_text_is_a_failure(string text) => Assert.False(Json.TryRead<CurrentUserInfo>(text, out _, out _));

    [Fact]
    public void Reading_is_bounded()
    {
        // One level deeper than allowed, though the brackets are balanced, so depth alone is the
        // cause of the refusal.
        Assert.False(Json.TryRead<object>(new string('[', Json.MaxDepth + 1) + new string(']', Json.MaxDepth + 1), out _, out _));
        // The two quotes bring the text to MaxLength + 2.
        Assert.False(Json.TryRead<string>($"\"{new string('a', Json.MaxLength)}\"", out _, out _));
    }

    [Fact]
    public void What_a_type_refuses_is_a_failure_too()
    {
        // Empty text is null for a class, as with ErrorInfo above, but a long has no null to give,
        // so it fails.
        Assert.False(Json.TryRead<long>("", out _, out _));
        Assert.False(Json.TryRead<Card>("""{"value":"A"}""", out _, out _));
        Assert.Equal([4], Json.Read<VideoPokerGameResult>("""{"c":{"4":[]}}""")!.Cards.Keys);
        // Dictionary keys obey the same range rule as values: 4294967297 must not become hand 1.
        foreach (var hand in (string[])["4294967297", "main"]) Assert.False(Json.TryRead<VideoPokerGameResult>($$$"""{"c":{"{{{hand}}}":[]}}""", out _, out _));
    }

    [Fact]
    public void Loose_values_are_cast_to_their_records()
    {
        var refusal = Json.Read<ErrorInfo>(Json.WriteWhole(Refusal(new() { NeedChip = 9 })))!;
        // Data is loosely typed, so after the round trip its real type is gone and Cast has to
        // rebuild the record from what was read.
        Assert.Equal(9, Use.Cast<NeedAndAvailableChip>(refusal.Data)!.NeedChip);
        Assert.Equal(60, Use.Cast<Booster>(new { SECOND = 60 })!.Second);
        Assert.Equal(2, Use.Cast<long>(2.0));
        Assert.Equal(0, Use.Cast<long>(null));
        Assert.Equal(0, Use.Cast<long>(Json.ToElement(null)));
    }

    [Fact]
    public void Digests_are_lower_case_hex_of_the_utf8_bytes()
    {
        Assert.Equal("d41d8cd98f00b204e9800998ecf8427e", Use.ToMd5(""));
        // In UTF-8 this letter is two bytes; hashing it as Latin-1, one byte, would give another
        // digest.
        Assert.Equal("66ddcd97cfdeabb2f6fb8a999b4bc76f", Use.ToMd5("é"));
        Assert.StartsWith("ba7816bf8f01cfea", Use.Sha256("abc"));
        Assert.StartsWith("ddaf35a193617aba", Use.Sha512("abc"));
        Assert.Matches("^[a-z0-9]{8}$", Use.RndmStr(8));
        Assert.Equal((3, 32), (Use.Hdr().Length, BuildSettings.Current.SignaturePrefix.Length));
    }

    [Theory]
    [InlineData("ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad", true)]
    [InlineData("BA7816BF8F01CFEA414140DE5DAE2223B00361A396177A9CB410FF61F20015AD", true)]
    [InlineData("aa7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad", false)]
    [InlineData("abc", true), InlineData("abcd", null), InlineData("", null), InlineData(null, null)]
    public void A_seed_is_held_against_whatever_was_announced_of_it(string? announced, bool? isKept)
    {
        // There are three answers: true if the announcement is the seed itself or its digest in
        // either letter case, false if it is a digest of something else, and null if it is neither
        // and nothing can be said.
        Assert.Equal(isKept, Use.IsKept("abc", announced));
        Assert.Equal((true, false), (Use.IsKept("abc", Use.Sha512("abc")), Use.IsKept("abc", Use.Sha512("abd"))));
    }

    static ErrorInfo Refusal(NeedAndAvailableChip amounts) => new() { ErrorMessageCode = ErrorMessageCode.NotEnoughChips, Data = amounts };

    /// <summary>
    /// A reply that contains itself. The writer has to drop the inner reference, since following it
    /// would never end.
    /// </summary>
    static MiniGameResponse<string> Looped()
    {
        var reply = new MiniGameResponse<string>();
        reply.Reason = reply;
        return reply;
    }

    /// <summary>
    /// Members that outside code can set and the wire carries. Indexers are left out because
    /// SetValue without an index would throw on them. Record discovery, key comparison and filling
    /// all rely on this one rule.
    /// </summary>
    static IEnumerable<PropertyInfo> Members(Type type) => type.GetProperties(BindingFlags.Public | BindingFlags.Instance)
        .Where(member => member.SetMethod?.IsPublic == true && member.GetIndexParameters().Length == 0 && !member.IsDefined(typeof(JsonIgnoreAttribute)));

    static string Key(PropertyInfo member) => member.GetCustomAttribute<JsonPropertyNameAttribute>()?.Name ?? member.Name;

    static string Text(IEnumerable<(string Key, JsonNode? Value)> members) =>
        new JsonObject(members.Select(member => KeyValuePair.Create(member.Key, member.Value))).ToJsonString();

    /// <summary>
    /// Goes to the serializer directly with the shared options, because the type is known only at
    /// run time.
    /// </summary>
    static string Reread(string text, Type type) => Json.WriteWhole(JsonSerializer.Deserialize(text, type, Json.Hub));

    /// <summary>A value in which nothing is at its default.</summary>
    static object Filled(Type type, int depth)
    {
        // Creating a Nullable by reflection yields null, so the type inside it is filled instead.
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string) || type == typeof(object)) return "şي";
        if (type == typeof(JsonElement)) return Json.ToElement(7);
        if (type == typeof(Card)) return new Card("Ah");
        if (type == typeof(AlbumItemPack)) return new AlbumItemPack("chip_5", [[1, 2]]);
        if (type == typeof(DateTime)) return DateTime.UnixEpoch;
        // ToObject does not ask whether 77 is defined, so the round trip also covers enum values
        // without a name.
        if (type.IsEnum) return Enum.ToObject(type, 77);
        if (type.IsPrimitive || type == typeof(decimal)) return Convert.ChangeType(77, type);
        // Stands in an array for a collection interface; Single throws for an interface with two
        // type arguments.
        if (type.IsInterface) type = type.GenericTypeArguments.Single().MakeArrayType();
        if (type.IsArray)
        {
            var array = Array.CreateInstanceFromArrayType(type, 1);
            array.SetValue(Filled(type.GetElementType()!, depth), 0);
            return array;
        }

        var value = Activator.CreateInstance(type)!;
        // Ends the descent for records that contain their own type: values at depth 4 stay as
        // constructed. Arrays do not add to the depth.
        if (depth > 3) return value;
        // Evaluated only when a branch below asks for it; for a dictionary the first item is the
        // key and the last the value.
        var items = type.GenericTypeArguments.Select(item => Filled(item, depth + 1));
        if (value is IList list) list.Add(items.Single());
        else if (value is IDictionary dictionary) dictionary.Add(items.First(), items.Last());
        else foreach (var member in Members(type)) member.SetValue(value, Filled(member.PropertyType, depth + 1));
        return value;
    }
}
