# Trouble at the start, and what the house has to say: a newer version, a restart, a cut line and a ban; then signing in under a name.
# Typed at the start: failconfig 4
provoked="Config Response Error"
see StartupErrorBox
picture start-trouble
press StartupErrorBox/TryAgain
lobby

run update optional
press UpdateBox/Later
run update off
run open WeeklyOfferCollect
see WeeklyOfferCollect
key Escape
run open ChipTreePurchaseSuccess
see ChipTreePurchaseSuccess
lobby
run open MyAccounts
see MyAccountsVAV
picture accounts
key Escape
run open LogViewer
picture log
key Escape
run open ReferralBanner
picture referral
lobby

run open Settings
press LinkProfileButton
press GoogleButton
see ProviderPanel
write Ada
picture provider
press ProviderPanel/Go
see LinkAccountSuccess
picture linked
lobby

run friendrequest
see FriendInviteOrAccepted
run move The tables move next door.
see ErrorBox
picture move
lobby
run restart 8 The tables get new cloth.
see ReConnectServerTimer
picture restart
press AdminMessage/Ok
gone ReConnectServerTimer
lobby
cut_line() { run cut; sleep 2; } # the second within ten seconds waits for a while
until_seen AutoReconnecting cut_line
picture cut
gone AutoReconnecting
lobby

run ban
see BannedScreen
picture banned
run unban
press BannedScreen/OtherAccount
see Login
press facebookLoginButton
see ProviderPanel
write Eve
press ProviderPanel/Go
lobby
run social off
run open MyAccounts
press MyAccountItem/LinkAccount
write eve@example.com
press MailLoginRegister/password
write sesame
press MailLoginRegister/rePassword
write sesame
picture move-to-mail
key Return
gone MailLoginRegister
lobby
