/*
 * Makes up the 400 bot accounts with which Accounts begins, before stored accounts replace those
 * with the same id. Create is an iterator that draws a name and then a standing for each bot;
 * level, VIP rank, league and chips follow from the standing, and Past invents the matching record
 * of play. All these draws come from one Random with a fixed seed, so their order is part of the
 * result: a draw added, dropped or moved changes the bots after it.
 */
namespace Vell.Server;

/// <summary>The bots' accounts. They are the same at every start; one is stored only once it has played.</summary>
static class Townsfolk
{
    /// <summary>
    /// Accounts.Create also uses this, to give new players a picture from avatar_1 to avatar_60.
    /// </summary>
    public const int Avatars = 60;

    /// <summary>
    /// Create takes the 16 countries in turn, which gives each of them 25 bots.
    /// </summary>
    const int Count = 400;

    /// <summary>Whose standing is above this has the mark of the verified.</summary>
    const double Famous = 0.97;

    /// <summary>A country, its women, its men, and the letters with which family names begin there.</summary>
    static readonly (string Flag, string Women, string Men, string Initials)[] Countries = [
        ("us", "Madison Harper Brooke Savannah Riley Jade", "Tyler Mason Wyatt Hunter Cole Dexter", "BCHMRSW"),
        ("tr", "Elif Zeynep Defne Selin Ayşe İpek", "Emre Burak Mert Çağrı Kerem Oğuz", "AÇDKÖŞY"),
        ("gb", "Poppy Freya Imogen Millie Daisy Phoebe", "Oliver Alfie Harry Callum Rory Nigel", "BDFHPTW"),
        ("de", "Lena Greta Annika Marlene Jule Heike", "Jonas Felix Lukas Jürgen Moritz Uwe", "BFHKMSW"),
        ("br", "Larissa Camila Bruna Yasmin Luana Thaís", "João Thiago Caio Rafael Davi Mateus", "ACFLOPS"),
        ("sa", "نورة ليلى ريم سارة هند جود", "خالد فيصل عمر سلطان ماجد تركي", ""),
        ("fr", "Chloé Manon Margaux Inès Élodie Camille", "Hugo Théo Bastien Rémi Gaspard Luc", "BDGLMRV"),
        ("it", "Giulia Chiara Aurora Elisa Noemi Viola", "Marco Matteo Enzo Dario Paolo Nico", "BCFGMRV"),
        ("es", "Lucía Carmen Paloma Nuria Alba Rocío", "Javier Diego Álvaro Pablo Iker Sergio", "CGLMNRS"),
        ("eg", "Salma Mariam Farida Dalia Nour Yara", "Karim Youssef Tarek Amr Hassan Ziad", "AFHMNSZ"),
        ("jp", "Yuki Sakura Hana Mei Aiko Rin", "Kenji Haruto Ren Daichi Sora Taro", "HIKMNST"),
        ("in", "Priya Ananya Meera Kavya Isha Diya", "Arjun Rohan Vikram Kabir Dev Nikhil", "BDKMPRS"),
        ("se", "Astrid Linnea Saga Ebba Sigrid Tove", "Erik Björn Nils Axel Gustav Leif", "ABEHLNS"),
        ("pl", "Kasia Zofia Magda Ola Iga Ewa", "Kuba Marek Tomek Piotr Bartek Olek", "BKMNPWZ"),
        ("ng", "Amara Ngozi Zainab Temi Ada Kemi", "Chidi Tunde Emeka Femi Obi Sani", "ABEINOU"),
        ("mx", "Ximena Valeria Renata Itzel Dulce Paola", "Emilio Mateo Chuy Rodrigo Beto Santi", "CGHMORV"),
    ];

    /// <summary>For those who are called alike: a figure behind Arabic letters would seem to belong to the level before them.</summary>
    static readonly string[] Fathers = ["ناصر", "سالم", "فهد", "صالح", "راشد", "منصور", "غانم", "حمد", "زيد", "بدر", "طلال", "نايف"];

    /// <summary>
    /// A null separator splits at white space, line breaks included, which gives 28 names.
    /// </summary>
    static readonly string[] Nicknames = """
        RiverRat AceHunter LuckyLeaf PocketKing ColdDeck NutFlush SlowRoll ChipMonk BigSlick OldRock BluffQueen SnapCall DeuceWild NightOwl
        MrTight FullBoat GutShot HighRoller SilentAce TiltProof LadyLuck CardShark RoyalRose StackEmUp LastCall FoxOnTilt OneOuter VelvetFold
        """.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);

    public static IEnumerable<Account> Create(GameSettings settings, long now, string season)
    {
        var (random, names, faces) = (new Random(52), new HashSet<string>(), FileHost.PicturesIn("faces"));
        for (var number = 0; number < Count; number++)
        {
            var (flag, women, men, initials) = Countries[number % Countries.Length];
            // About one bot in three is a woman. The group also limits the choice of pictures
            // below, so that face and name agree.
            var (group, givenNames) = random.Next(3) == 0 ? ("women", women) : ("men", men);
            var name = Pick(givenNames.Split(' '));
            // Bots 3, 17, 31 and so on get a nickname; two thirds of the others get an initial,
            // where their country has any. A name already taken is cut to its first word and given
            // a father's name or a figure from 7 to 99 until it is free: "Mert K." may become
            // "Mert42". Bot 395 is the 29th with a nickname, so it draws RiverRat again and needs
            // a figure.
            if (number % 14 == 3) name = Nicknames[number / 14 % Nicknames.Length];
            else if (initials != "" && random.Next(3) > 0) name += $" {initials[random.Next(initials.Length)]}.";
            while (!names.Add(name)) name = name.Split(' ')[0] + (initials == "" ? " " + Pick(Fathers) : random.Next(7, 100));

            // Wealth, level and rank rise together: from a few buy-ins of the lowest table to trillions.
            var standing = Math.Pow(random.NextDouble(), 1.3);
            // The power above pulls standing towards 0, so the rich are few: a draw of 0.5 gives
            // about 0.41, and with a factor of 190 level 79. Standing stays below 1, which keeps
            // the level at 260 or less.
            var level = 2 + (int)(standing * random.Next(120, 260));
            // Each factor is below 1, so the index stays inside the list. Squaring the standing
            // and drawing once more makes the later entries rare.
            var vip = settings.Vip[(int)(standing * standing * random.NextDouble() * settings.Vip.Count)];
            var league = settings.League.Leagues[(int)(standing * settings.League.Leagues.Count)];
            // The fortune grows by powers of ten: 50 million at standing 0, about 8.5 billion at
            // 0.41, and close to 16 trillion near 1.
            var chips = Use.Round((long)(50e6 * Math.Pow(10, standing * 5.5)), 1000);
            // Below the league's target, so no bot has already reached it.
            var seasonChips = random.NextInt64(league.Target);
            // Initialisers run in the order written, and several draw from random, Past first; to
            // reorder them is to change the bots. The id depends on the number alone, so a stored
            // bot finds its place again at the next start. Since allows four days a level: level
            // 50 joined 200 to 229 days ago.
            yield return new()
            {
                Played = Past(random, level, chips, (int)(standing * 8)),
                IsBot = true,
                Since = now - 86_400L * (level * 4 + random.Next(30)),
                LastOnline = now - random.Next(86_400),
                Info = {
                    UserId = Use.ToMd5($"bot {number}")[..24],
                    Username = name,
                    PictureUrl = Pick(Array.FindAll(faces, face => face.Contains($"/{group}/") || face.Contains("/anyone/"))),
                    Flag = flag,
                    IsBlueTick = standing > Famous,
                    Chip = chips,
                    FriendsCount = Math.Min(3 + level / 2, 90),
                    Gold = random.Next(20, 500),
                    LevelInfo = { Level = level, Current = level, Xp = random.NextInt64(Progress.XpToLeave(level)), EndXp = Progress.XpToLeave(level) },
                    VipInfo = { VipLevel = vip.Id, CurrentPoint = vip.Target },
                    League = { Id = league.Id, MaxLeagueId = league.Id, CurrentChip = seasonChips / 3, SeasonId = season, SeasonTotalChip = seasonChips },
                    Seed = [Use.RndmStr(10), Use.RndmStr(10)],
                },
            };
        }

        // Shares random with the loop, so each call moves the sequence on.
        string Pick(string[] choices) => choices[random.Next(choices.Length)];
    }

    /// <summary>A life at the hold'em tables that fits a level and a fortune.</summary>
    static Played Past(Random random, int level, long chips, int favouriteStake)
    {
        // Four to eight times the square of the level: 10,000 to 20,000 hands at level 50.
        var hands = level * level * random.Next(4, 9);
        // At most 27% won and 64% folded, so at least 9% remain as lost and that count cannot fall
        // below zero.
        var (won, folded) = (hands * random.Next(14, 28) / 100, hands * random.Next(45, 65) / 100);
        // The places follow the order in the name of the array that receives them, so they must
        // not be swapped.
        long[] totals = [hands * 42L, hands, chips / 100 * random.Next(40, 95), chips / random.Next(4, 20), 0, 0];
        // Won, lost and folded add up to all hands; raised is counted beside them and overlaps.
        long[] outcomes = [won, hands - won - folded, folded, hands * random.Next(10, 30) / 100];

        var past = new Played { ChipLevel = chips };
        // Copied, not assigned, so that the overall and the hold'em figures are separate arrays.
        // The target must have at least as many places as the source.
        totals.CopyTo(past.TimePlayedProfitBigPotBigJackRefBonus);
        totals.CopyTo(past.Holdem.TimePlayedProfitBigPotBigJackRefBonus);
        outcomes.CopyTo(past.WinLoseFoldRaised);
        outcomes.CopyTo(past.Holdem.WinLoseFoldRaised);
        // All hands are put at one stake. Create passes 0 to 7, so both arrays need eight places.
        past.FavoriteStake[favouriteStake] = past.Holdem.FavoriteStake[favouriteStake] = hands;
        return past;
    }
}
