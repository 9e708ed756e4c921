/*
 * Chooses ready-made replies for bots in English, Turkish or Arabic. AnswerTo takes the first
 * entry of Topics whose words occur in the message, falls back to Anything, and uses Voice when
 * there is no text; it then draws one of the choices in the player's language. IsAboutTables and
 * InvitationTo serve a bot that can invite the player to a locked table instead. Everything is
 * constant and no state is kept, so the same message may get a different reply each time.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Vell.Server;

/// <summary>What the townsfolk answer to a private message: by a word that they know in it, and in the player's language.</summary>
static class SmallTalk
{
    /// <summary>
    /// Alternatives of a regular expression, which Mentions puts behind a word boundary. Each must
    /// begin a word but need not end it: "table" is found in "tables" but not in "vegetable". Where
    /// a whole word is meant, the entry ends with its own \b, as "hi\b" does.
    /// </summary>
    const string Tables = "play|table|join|game|password|oyna|masa|şifre|نلعب|طاولة|كلمة السر";

    /// <summary>
    /// Stays out of Topics because a voice message has no text to search.
    /// </summary>
    static readonly Topic Voice = new("", "Good to hear your voice 😊|Loud and clear!",
        "Sesini duymak güzel 😊|Gayet net duydum!", "سعدت بسماع صوتك 😊|وصلني صوتك بوضوح!");

    /// <summary>
    /// The reply when no topic matches, so it has to suit any message.
    /// </summary>
    static readonly Topic Anything = new("",
        "Ha, true 😄|Tell me about it!|I was just thinking the same|The river has not been kind to me today|One more hand and I stop. I always say that",
        "Haklısın 😄|Hiç sorma!|Ben de aynısını düşünüyordum|Bugün kartlar bana küs|Bir el daha, sonra bırakıyorum. Hep böyle derim",
        "معك حق 😄 صدقت|حدّث ولا حرج!|كنت أفكر في الأمر نفسه.|الورق ليس في صفي اليوم.|يد واحدة وأتوقف، هكذا أقول دائما.");

    /// <summary>The first that knows a word of the message answers it.</summary>
    static readonly Topic[] Topics =
    [
        new("nice hand|well played|good game|gg\\b|güzel el|[iİ]yi oyna|[iİ]yi oyun|يد جميلة|لعب رائع|لعبة جيدة",
            "Thanks! You play well too 😊|The cards were kind to me",
            "Sağ ol! Sen de iyi oynuyorsun 😊|Kartlar bana iyi davrandı", "شكرا! وأنت تلعب جيدا أيضا 😊|كان الورق كريما معي."),
        new("oops|so close|tüh|az kaldı|أوه|كنت قريب", "It happens to the best of us|The next one is yours!", "Olur böyle şeyler|Bir dahaki senin!",
            "يحدث هذا لأفضلنا.|القادمة لك!"),
        new("hurry|hızlı|أسرع", "Sorry, I was thinking!|Coming, coming 😅", "Kusura bakma, düşünüyordum!|Tamam, tamam 😅", "عذرا، كنت أفكر!|حالا، حالا 😅"),
        new("how are|how's|nasılsın|naber|كيف", "Can't complain, up a little today 😎|Fine! And you?", "Fena değil, bugün biraz kârdayım 😎|İyiyim! Sen?",
            "بخير، ربحت قليلا اليوم 😎 وأنت؟|الحمد لله! وأنت؟"),
        new(Tables, "Take a seat and invite me, I'll come|Gladly! Send me an invitation from your table",
            "Otur ve beni davet et, gelirim|Seve seve! Masandan davet gönder", "اجلس وادعني وسآتي.|بكل سرور! أرسل لي دعوة من طاولتك."),
        new("gift|chips|hediye|çip|هدية", "Look into your inbox now and then 🎁|A gift a day keeps the dealer away 😄",
            "Ara sıra gelen kutuna bak 🎁|Her gün bir hediye, söz değil ama 😄", "تفقد صندوق الوارد من حين لآخر 🎁 هناك مفاجآت|الهدايا تجمع الأصدقاء!"),
        new("thank|ty\\b|teşekkür|sağ ol|شكرا", "Any time!|You're welcome 😊", "Ne demek!|Rica ederim 😊", "على الرحب!|عفوا يا صديقي!"),
        new("luck|gl\\b|şans|حظ", "You too! 🍀|May your aces hold", "Sana da! 🍀|Asların bol olsun", "ولك أيضا!|أتمنى لك أفضل الأوراق."),
        new("bye|night|güle|görüşürüz|hoşça|وداعا|مع السلامة", "See you at the tables 👋|Bye for now!", "Masalarda görüşürüz 👋|Hoşça kal!",
            "نلتقي على الطاولات!|إلى اللقاء!"),
        new("hi\\b|hey|hello|hola|selam|merhaba|مرحبا|سلام", "Hey! 👋|Hi there, how are the cards?|Hello! Good to see you",
            "Selam! 👋|Merhaba, kartlar nasıl?|Seni görmek güzel", "أهلا بك!|مرحبا، كيف حال الورق؟|سعدت برؤيتك!"),
    ];

    /// <param name="text">None for a voice message.</param>
    public static string AnswerTo(string? text, string? language)
    {
        // The order of Topics decides between several matches: "thanks, good game" is answered as
        // a compliment, since "good game" stands in an earlier topic than "thank".
        var topic = text is null ? Voice : Array.Find(Topics, known => Mentions(text, known.Words)) ?? Anything;
        // The bar separates the choices, so a reply cannot contain one itself.
        return InLanguage(language, topic.English, topic.Turkish, topic.Arabic).Split('|').Shuffle().First();
    }

    /// <summary>
    /// Looks at these words alone, whatever topic AnswerTo would choose, so "good game" counts as
    /// well. A voice message has no text and gives false.
    /// </summary>
    public static bool IsAboutTables(string? text) => Mentions(text ?? "", Tables);

    /// <summary>
    /// The password fills {0}, which each translation must therefore contain.
    /// </summary>
    public static string InvitationTo(string password, string? language) => string.Format(CultureInfo.InvariantCulture, InLanguage(language,
        "I have locked a table for us, come and play! The password is: {0}", "Bize bir masa ayırdım, gel oynayalım! Şifre: {0}",
        "حجزت لنا طاولة، تعال والعب معي! كلمة السر: {0}"), password);

    /// <summary>
    /// Only these exact codes match; null, "tr" and any other value give English.
    /// </summary>
    static string InLanguage(string? language, string english, string turkish, string arabic) =>
        language switch { "tr-TR" => turkish, "ar-SA" => arabic, _ => english };

    /// <summary>Arabic is often written without its vowel signs, so they do not count.</summary>
    static bool Mentions(string text, string words) =>
        Regex.IsMatch(Regex.Replace(text, @"[\u064B-\u0652]", ""), $@"\b({words})", RegexOptions.IgnoreCase);

    /// <summary>Each member holds its choices between bars.</summary>
    sealed record Topic(string Words, string English, string Turkish, string Arabic);
}
